import type { StatusBarStyle } from 'react-native'
import { ThemeID } from '../Themes/ThemeID'

/** The platform's default follows the device's colour scheme instead of the app's theme. */
export function recalculateBarStyleIfNeeded(barStyle: StatusBarStyle, themeID: ThemeID): StatusBarStyle {
  if (barStyle !== 'default') return barStyle
  return themeID === ThemeID.dark ? 'light-content' : 'dark-content'
}
