import { useLogEventOnMount } from '@core/Services/Analytics/hooks/useLogEventOnMount'
import { restartApp } from '@core/Services/Restart/restartApp'
import { useIsUserAuthorized } from '@core/Store/Auth/hooks/useIsUserAuthorized'
import type { StackScreenProps } from '@react-navigation/stack'
import { restartIntoOnboarding } from '../Navigation/restartIntoOnboarding'
import { useDebugMenu } from '../Navigation/useDebugMenu'
import { useDebugOverlay } from '../Navigation/useDebugOverlay'
import { useAccountRows } from './accountTools'
import { DebugList, type DebugRow, type DebugSection } from './DebugList'
import type { DebugNavigatorParams } from './DebugNavigator'
import { RATING_ROWS } from './ratingTools'
import { clearStorageAndRestart, useServerRows } from './serverTools'

const DEVICE_SCREENS: readonly [title: string, screen: keyof DebugNavigatorParams][] = [
  ['Animations', 'DebugAnimations'],
  ['Force Update', 'DebugForceUpdate'],
  ['Haptic Feedback', 'DebugHapticSoundFeedback'],
  ['Language', 'DebugLanguages'],
  ['Offline Mode', 'DebugOfflineMode'],
]

const FULL_ACCESS_ROWS: readonly DebugRow[] = [
  { title: 'Restart into onboarding', onPress: restartIntoOnboarding },
  {
    title: 'Throw a test error',
    onPress() {
      throw new Error(`This is a test error: ${new Date().toISOString()}`)
    },
  },
]

const CLEARING_ROWS: readonly DebugRow[] = [
  { title: 'Clear storage (user scope only)', onPress: () => clearStorageAndRestart(['user']) },
  { title: 'Clear storage (all scopes)', onPress: () => clearStorageAndRestart() },
  { title: 'Force close', isDestructive: true, onPress: restartApp },
]

/** What testers and developers may look into and change. */
export function DebugMenuScreen({ navigation }: StackScreenProps<DebugNavigatorParams, 'DebugHome'>) {
  const { isDebugMenuFullAccess } = useDebugMenu()
  const isAuthorized = useIsUserAuthorized()
  const overlay = useDebugOverlay()
  const open = (screen: keyof DebugNavigatorParams) => () => navigation.navigate(screen)
  const serverRows = useServerRows(open('DebugAPIErrorSimulation'))
  const accountRows = useAccountRows(open('DebugExperiments'))
  useLogEventOnMount('view_debug_menu')

  const logging: DebugRow = { title: 'API Logging', onPress: open('DebugAPILogging') }
  const storage: DebugSection = { rows: [{ title: 'SyncStorage', onPress: open('DebugSyncStorage') }] }
  if (!isDebugMenuFullAccess) {
    return <DebugList sections={[{ rows: [logging] }, storage, { rows: CLEARING_ROWS }]} />
  }
  const overlayRow = { title: 'Debug overlay', isOn: overlay.isVisible, onSwitch: overlay.setIsVisible }
  return (
    <DebugList
      sections={[
        { title: 'In App Rating', rows: RATING_ROWS },
        { rows: [...serverRows, logging] },
        ...(isAuthorized ? [{ rows: accountRows }] : []),
        storage,
        { rows: DEVICE_SCREENS.map(([title, screen]) => ({ title, onPress: open(screen) })) },
        { rows: [overlayRow, ...FULL_ACCESS_ROWS, ...CLEARING_ROWS] },
      ]}
    />
  )
}
