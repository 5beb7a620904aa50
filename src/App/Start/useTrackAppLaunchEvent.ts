import { useTheme } from '@core/DesignSystem/Themes/useTheme'
import { getDeviceLanguage } from '@core/Localisation/getDeviceLanguage'
import { locales } from '@core/Platform/Locales'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { AppIconService } from '@core/Services/AppIcon/AppIconService'
import { LogError } from '@core/Services/CrashReporting/Log'
import { calculateDaysSinceLastLaunch } from '@core/Services/Dates/lastLaunch'
import { HapticFeedback } from '@core/Services/HapticFeedback/HapticFeedback'
import { Reminders } from '@core/Services/Reminders/reminders'
import { selectIsFetchingSession } from '@core/Store/Auth/AuthSelectors'
import { useIsUserGuest } from '@core/Store/Auth/hooks/useIsUserGuest'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import { getSnakecaseKeys } from '@rules/snakeCase'
import { useEffect, useRef } from 'react'
import { useTrackAppLaunchStore } from '../Navigation/useTrackAppLaunchStore'
import { loadAccessibilitySettings } from './loadAccessibilitySettings'

/** Logs the launch once, when the user is known. First launches have their own event. */
export function useTrackAppLaunchEvent() {
  const isGuest = useIsUserGuest()
  const isFetchingSession = useAppSelector(selectIsFetchingSession)
  const { id: appearance } = useTheme()
  const isFirstTime = useTrackAppLaunchStore(state => state.isFirstTime)
  const isLogged = useRef(false)

  useEffect(() => {
    if (isFirstTime || isFetchingSession || isLogged.current) return
    const log = async () => {
      const settings = getSnakecaseKeys(await loadAccessibilitySettings())
      if (isLogged.current) return
      isLogged.current = true
      AppAnalytics.getInstance().logEvent('app_launch', {
        ...settings,
        account: isGuest ? 'guest' : 'logged_in',
        app_icon: AppIconService.getAppIcon(),
        app_language: getDeviceLanguage(),
        appearance,
        days_since_last_launch: calculateDaysSinceLastLaunch(),
        system_language: locales.getPreferred()[0],
      })
      AppAnalytics.getInstance().setUserProperties({
        haptic_option: HapticFeedback.checkIsEnabled(),
        reminder_option: Reminders.checkIsEnabled(),
      })
    }
    log().catch(LogError)
  }, [isGuest, isFetchingSession, appearance, isFirstTime])
}
