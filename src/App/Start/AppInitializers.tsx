import { I18n } from '@app/Localisation/I18n'
import { useMount } from '@core/DesignSystem/Hooks/useMount'
import { ThemeID } from '@core/DesignSystem/Themes/ThemeID'
import { useTheme } from '@core/DesignSystem/Themes/useTheme'
import { DeviceLanguageOverride } from '@core/Localisation/DeviceLanguageOverride'
import { IS_WEB } from '@core/Platform/Flags'
import { rootView } from '@core/Platform/RootView'
import { AppIconService } from '@core/Services/AppIcon/AppIconService'
import { useOnReturn } from '@core/Services/AppReturn/useOnReturn'
import { useInternetManager } from '@core/Services/Connectivity/useInternetManager'
import { LogError } from '@core/Services/CrashReporting/Log'
import { fetchSessionAction, validateTokenAction } from '@core/Store/Auth/AuthActions'
import { hydrateExperimentsFromStorage } from '@core/Store/Auth/userExperiments'
import { fetchOnboardingStatusAction } from '@core/Store/Onboarding/OnboardingActions'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'
import { useEffect } from 'react'
import { useInstallAttribution } from './useInstallAttribution'
import { useTrackAppLaunchEvent } from './useTrackAppLaunchEvent'

/** Until the first two have answered, the splash screen stays. */
function useSessionBootstrap() {
  const dispatch = useAppDispatch()
  useMount(() => {
    dispatch(fetchSessionAction())
    dispatch(fetchOnboardingStatusAction())
    dispatch(validateTokenAction())
  })
  // The streak comes with the token. A new day may have begun meanwhile, or another device may have studied.
  useOnReturn(() => dispatch(validateTokenAction()))
}

/** Shows behind the app where the device turns, and where a page is pulled beyond its end. */
function useRootViewBackground() {
  const { colors, id } = useTheme()
  const color = colors.system.background
  const isDark = id === ThemeID.dark
  useEffect(() => rootView.setBackground(color, isDark), [color, isDark])
}

/** Draws nothing: runs what lives as long as the app, and what happens once at its start. */
export function AppInitializers() {
  const dispatch = useAppDispatch()
  useSessionBootstrap()
  useInternetManager()
  useRootViewBackground()
  useInstallAttribution()
  useTrackAppLaunchEvent()

  useMount(() => {
    hydrateExperimentsFromStorage(dispatch)
    AppIconService.resetAppIconIfNeeded()
    DeviceLanguageOverride.init(locale => I18n.setLocale(locale))
    // Only what people install can be too old.
    if (!IS_WEB) import('./checkForceUpdate').then(({ checkForceUpdate }) => checkForceUpdate(), LogError)
  })
  return null
}
