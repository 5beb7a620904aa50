import { IS_WEB } from '@core/Platform/Flags'
import { useMemo } from 'react'
import { useWindowDimensions } from 'react-native'
import { useIsTablet } from '../Hooks/useIsTablet'
import type { FontScale } from '../Tokens/Fonts'
import type { ThemeShadows } from '../Tokens/Shadows'
import type { ThemeColors } from '../Tokens/ThemeColors/ThemeColors'
import type { ThemeID } from './ThemeID'
import { useFonts } from './useFonts'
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

/** The same object until one of its values changes. */
export function useStyleContext(id?: ThemeID): StyleContext {
  const { colors, shadows, id: themeID } = useTheme(id)
  const fonts = useFonts()
  const isTablet = useIsTablet()
  const { width, height } = useWindowDimensions()

  return useMemo(
    () => ({ colors, fonts, isTablet, isPhone: !isTablet && !IS_WEB, width, height, themeID, shadows }),
    [colors, fonts, isTablet, width, height, themeID, shadows],
  )
}
