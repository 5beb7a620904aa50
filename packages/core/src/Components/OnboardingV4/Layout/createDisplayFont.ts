import { DisplayFont } from '@core/Platform/DisplayFont'
import type { TextStyle } from 'react-native'

/** Headlines have long words: one of 13 letters still fits a line of the narrowest phones. */
const SMALLEST_FULL_WIDTH = 360

/** The font of the headlines, made smaller where the window is very narrow. */
export function createDisplayFont(size: number, windowWidth: number, lineHeightFactor = 1.1) {
  const fontSize = size * Math.min(1, windowWidth / SMALLEST_FULL_WIDTH)
  return {
    fontFamily: DisplayFont.family,
    fontWeight: '900',
    fontSize,
    lineHeight: lineHeightFactor * fontSize,
    letterSpacing: -0.02 * fontSize,
  } satisfies TextStyle
}
