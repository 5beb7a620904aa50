import { createStackNavigator } from '@react-navigation/stack'
import { useDefaultScreenOptions } from '../Navigation/useDefaultScreenOptions'
import { DebugExperimentsScreen } from './accountTools'
import { DebugAnimationsScreen } from './DebugAnimationsScreen'
import { DebugAPILoggingScreen } from './DebugAPILoggingScreen'
import { DebugMenuScreen } from './DebugMenuScreen'
import { DebugStorageScreen } from './DebugStorageScreen'
import {
  DebugForceUpdateScreen,
  DebugHapticFeedbackScreen,
  DebugLanguagesScreen,
  DebugOfflineModeScreen,
} from './deviceScreens'
import { DebugAPIErrorSimulationScreen } from './serverTools'

export type DebugNavigatorParams = {
  DebugHome: undefined
  DebugExperiments: undefined
  DebugHapticSoundFeedback: undefined
  DebugLanguages: undefined
  DebugSyncStorage: undefined
  DebugAPILogging: undefined
  DebugAPIErrorSimulation: undefined
  DebugOfflineMode: undefined
  DebugForceUpdate: undefined
  DebugAnimations: undefined
}

const Stack = createStackNavigator<DebugNavigatorParams>()

const SCREENS = {
  DebugExperiments: { component: DebugExperimentsScreen, title: 'Debug: Experiments' },
  DebugHapticSoundFeedback: { component: DebugHapticFeedbackScreen, title: 'Debug: Haptic Feedback' },
  DebugLanguages: { component: DebugLanguagesScreen, title: 'Debug: Languages' },
  DebugSyncStorage: { component: DebugStorageScreen, title: 'Debug: SyncStorage' },
  DebugAPILogging: { component: DebugAPILoggingScreen, title: 'Debug: API Logging' },
  DebugAPIErrorSimulation: {
    component: DebugAPIErrorSimulationScreen,
    title: 'Debug: API Error simulation',
  },
  DebugOfflineMode: { component: DebugOfflineModeScreen, title: 'Debug: Offline Mode' },
  DebugForceUpdate: { component: DebugForceUpdateScreen, title: 'Debug: Force Update' },
  DebugAnimations: { component: DebugAnimationsScreen, title: 'Debug: Animations' },
} as const

/** All debug tools, in a stack above whatever is on screen. */
export default function DebugNavigator() {
  return (
    <Stack.Navigator screenOptions={useDefaultScreenOptions({ headerModal: true })}>
      <Stack.Screen name="DebugHome" component={DebugMenuScreen} options={{ title: 'Debug' }} />
      {Object.entries(SCREENS).map(([name, { component, title }]) => (
        <Stack.Screen
          key={name}
          name={name as keyof typeof SCREENS}
          component={component}
          options={{ title }}
        />
      ))}
    </Stack.Navigator>
  )
}
