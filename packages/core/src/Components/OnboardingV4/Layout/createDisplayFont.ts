import { DisplayFont } from '@core/Platform/DisplayFont'
import type { TextStyle } from 'react-native'

DisplayFont.install()

/** The headlines are set for a window of this width. */
const SMALLEST_FULL_WIDTH = 390

/** The font of the headlines, made smaller where their lines would break. */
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

/** Headlines grow with the device's text size only up to this factor. Beyond it long words would not fit. */
export const MAX_DISPLAY_FONT_SCALE = 1.2
