import { StatusBar, type StatusBarStyle } from 'react-native'
import { useIsScreenFocused } from '../Hooks/useIsScreenFocused'
import { useTheme } from '../Themes/useTheme'
import { recalculateBarStyleIfNeeded } from './recalculateBarStyleIfNeeded'

/** Only the focused screen mounts its status bar, so that going back restores the earlier one. */
export function FocusAwareStatusBar({ barStyle = 'default' }: { barStyle?: StatusBarStyle }) {
  const { id } = useTheme()
  const isFocused = useIsScreenFocused()
  return isFocused ? <StatusBar barStyle={recalculateBarStyleIfNeeded(barStyle, id)} /> : null
}
