import { I18n } from '@app/Localisation/I18n'
import { useMount } from '@core/DesignSystem/Hooks/useMount'
import { DeviceLanguageOverride } from '@core/Localisation/DeviceLanguageOverride'
import { IS_WEB } from '@core/Platform/Flags'
import { useInternetManager } from '@core/Services/Connectivity/useInternetManager'
import { LogError } from '@core/Services/CrashReporting/Log'
import { hydrateExperimentsFromStorage } from '@core/Store/Auth/userExperiments'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'
import { useRootViewBackgroundColor } from './useRootViewBackgroundColor'
import { useSessionBootstrap } from './useSessionBootstrap'
import { useTrackAppLaunchEvent } from './useTrackAppLaunchEvent'

/** Draws nothing: runs what lives as long as the app, and what happens once at its start. */
export function AppInitializers() {
  const dispatch = useAppDispatch()
  useSessionBootstrap()
  useInternetManager()
  useRootViewBackgroundColor()
  useTrackAppLaunchEvent()

  useMount(() => {
    hydrateExperimentsFromStorage(dispatch)
    DeviceLanguageOverride.init(locale => I18n.setLocale(locale))
    // Only what people install can be too old.
    if (!IS_WEB) import('./checkForceUpdate').then(({ checkForceUpdate }) => checkForceUpdate(), LogError)
  })
  return null
}
