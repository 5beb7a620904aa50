import { InterfaceFont } from '@core/Platform/InterfaceFont'
import { createFont, type FontStyle } from './createFont'
import { FontWeight } from './FontWeight'

InterfaceFont.install()

export type FontScale = {
  heading: Record<'h1' | 'h2' | 'h3' | 'h4', FontStyle>
  paragraph: Record<'small' | 'medium' | 'large', FontStyle>
  caption: Record<'small' | 'medium', FontStyle>
  button: Record<'small' | 'medium', FontStyle>
  /** For large figures, such as the streak. */
  progress: Record<'small' | 'medium' | 'xLarge' | 'xxLarge', FontStyle>
  /** For small labels, such as the legend of a chart. */
  informer: Record<'small', FontStyle>
}

const { W500, W600, W700 } = FontWeight

export const MobileFonts: FontScale = {
  heading: {
    h1: createFont(30, W700, 1.2),
    h2: createFont(24, W700, 1.25),
    h3: createFont(20, W700),
    h4: createFont(17, W600),
  },
  paragraph: {
    small: createFont(14, W500, 1.4),
    medium: createFont(16, W500, 1.4),
    large: createFont(18, W500, 1.4),
  },
  caption: { small: createFont(11, W500), medium: createFont(13, W500) },
  button: { small: createFont(14, W600), medium: createFont(16, W600) },
  progress: {
    small: createFont(18, W700, 1.2),
    medium: createFont(26, W700, 1.2),
    xLarge: createFont(48, W700, 1.1),
    xxLarge: createFont(64, W700, 1.1),
  },
  informer: { small: createFont(12, W500) },
}

const WideFonts: FontScale = {
  heading: {
    h1: createFont(36, W700, 1.2),
    h2: createFont(28, W700, 1.25),
    h3: createFont(22, W700),
    h4: createFont(18, W600),
  },
  paragraph: {
    small: createFont(14, W500, 1.45),
    medium: createFont(16, W500, 1.45),
    large: createFont(19, W500, 1.45),
  },
  caption: { small: createFont(12, W500), medium: createFont(13, W500) },
  button: { small: createFont(14, W600), medium: createFont(16, W600) },
  progress: {
    small: createFont(20, W700, 1.2),
    medium: createFont(30, W700, 1.2),
    xLarge: createFont(56, W700, 1.1),
    xxLarge: createFont(76, W700, 1.1),
  },
  informer: { small: createFont(13, W500) },
}

/** The font scale of tablets and the web, or of phones. */
export function Fonts(isWide: boolean): FontScale {
  return isWide ? WideFonts : MobileFonts
}
