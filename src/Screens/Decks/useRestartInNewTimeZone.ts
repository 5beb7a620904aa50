import { useOnFocused } from '@app/App/Navigation/useOnFocused'
import { checkIsOnTop } from '@core/DesignSystem/Layers/layers'
import { reloadApp } from '@core/Platform/AppRestart'
import { locales } from '@core/Platform/Locales'
import { useOnReturn } from '@core/Services/AppReturn/useOnReturn'
import { LogError } from '@core/Services/CrashReporting/Log'
import { useNavigation } from '@react-navigation/native'

/** When the app started. */
const timeZone = locales.getTimeZone()

/**
 * The JavaScript of phones keeps the time zone of the app's start. After a journey, due cards and the streak would follow
 * the days of the place that the user has left, for as long as the phone keeps the app. So the app starts again, on the
 * list of decks, where the user is neither studying nor writing. It keeps its stored decks, since travellers are often
 * offline.
 */
export function useRestartInNewTimeZone() {
  const { isFocused } = useNavigation()
  const follow = () => {
    if (isFocused() && checkIsOnTop(null) && locales.getTimeZone() !== timeZone) reloadApp().catch(LogError)
  }
  useOnFocused(follow)
  useOnReturn(follow)
}
