import { IS_WEB } from '@core/Platform/Flags'
import { checkIsTablet } from '../Hooks/useIsTablet'
import { useWindowSize } from '../Hooks/useWindowSize'
import { type FontScale, Fonts } from '../Tokens/Fonts'
import type { ThemeShadows } from '../Tokens/Shadows'
import type { ThemeColors } from '../Tokens/ThemeColors/ThemeColors'
import type { ThemeID } from './ThemeID'
import { useTheme } from './useTheme'

/** The argument of every style factory. */
export type StyleContext = {
  colors: ThemeColors
  fonts: FontScale
  isTablet: boolean
  /** Neither a tablet nor the web. */
  isPhone: boolean
  /** The window's size. */
  width: number
  height: number
  themeID: ThemeID
  shadows: ThemeShadows
}

/** Those of the current window size. */
let contexts: StyleContext[] = []

/** One object for all components until one of its values changes, so that they share their style sheets. */
export function useStyleContext(id?: ThemeID): StyleContext {
  const { colors, shadows, id: themeID } = useTheme(id)
  const size = useWindowSize()
  const { width, height } = size
  if (contexts[0]?.width !== width || contexts[0].height !== height) contexts = []
  const known = contexts.find(context => context.colors === colors && context.themeID === themeID)
  if (known) return known

  const isTablet = checkIsTablet(size)
  const fonts = Fonts(isTablet || IS_WEB)
  const context = { colors, fonts, isTablet, isPhone: !isTablet && !IS_WEB, width, height, themeID, shadows }
  contexts.push(context)
  return context
}
