import { DisplayFont } from '@core/Platform/DisplayFont'
import type { TextStyle } from 'react-native'

DisplayFont.install()

/** From this window width on, headlines have their full size. */
const SMALLEST_FULL_WIDTH = 390

/** The font of headlines, smaller in narrow windows so that their lines do not break. */
export function createDisplayFont(size: number, windowWidth: number) {
  const fontSize = size * Math.min(1, windowWidth / SMALLEST_FULL_WIDTH)
  return {
    fontFamily: DisplayFont.family,
    fontWeight: '900',
    fontSize,
    lineHeight: 1.1 * fontSize,
    letterSpacing: -0.02 * fontSize,
  } satisfies TextStyle
}

/** Headlines follow the device's text size only up to this factor, since long words would not fit otherwise. */
export const MAX_DISPLAY_FONT_SCALE = 1.2
