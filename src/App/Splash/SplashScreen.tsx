import { FocusAwareStatusBar } from '@core/DesignSystem/FocusAwareStatusBar/FocusAwareStatusBar'
import { useTheme } from '@core/DesignSystem/Themes/useTheme'
import { BootSplash } from '@core/Platform/BootSplash'
import { useEffect } from 'react'
import { View } from 'react-native'
import { useCreateUserIfNeeded } from './useCreateUserIfNeeded'
import { useTrackLaunchFirstTimeOrReinstall } from './useTrackLaunchFirstTimeOrReinstall'

/** An empty screen behind the system's splash screen until the user is known, in the colour of the next screen. */
export function SplashScreen() {
  const { colors } = useTheme()
  useTrackLaunchFirstTimeOrReinstall(useCreateUserIfNeeded())
  useEffect(() => BootSplash.hide, [])

  return (
    <>
      <FocusAwareStatusBar />
      <View style={{ flex: 1, backgroundColor: colors.system.surface }} />
    </>
  )
}
