import type { ViewStyle } from 'react-native'
import type { CSSStyle } from 'react-native-reanimated'

/** Not in a style sheet: react-native-web refuses there what only the animation library knows. */
export const createMotionStyles = <Styles extends Record<string, CSSStyle<ViewStyle>>>(
  styles: Styles,
): Styles => styles
