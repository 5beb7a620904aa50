import type { FontFamily } from '@core/Models/FontSettings'
import type { CardFontFace } from './CardFontFace'

/**
 * The font files of each family, as text in the bundle: a card looks the same without a connection. A
 * family loads when a card first uses it.
 */
export const CARDS_PRESET_FONT_FACE: Readonly<
  Record<FontFamily | 'code', () => Promise<{ FACES: readonly CardFontFace[] }>>
> = {
  default: () => import('../Generated/Fonts/default.generated'),
  indieFlower: () => import('../Generated/Fonts/indieFlower.generated'),
  montserrat: () => import('../Generated/Fonts/montserrat.generated'),
  robotoMono: () => import('../Generated/Fonts/robotoMono.generated'),
  IBMPlexSans: () => import('../Generated/Fonts/IBMPlexSans.generated'),
  openDyslexic: () => import('../Generated/Fonts/openDyslexic.generated'),
  merriWeather: () => import('../Generated/Fonts/merriWeather.generated'),
  tinos: () => import('../Generated/Fonts/tinos.generated'),
  sourceCodePro: () => import('../Generated/Fonts/sourceCodePro.generated'),
  golosText: () => import('../Generated/Fonts/golosText.generated'),
  kumbhSans: () => import('../Generated/Fonts/kumbhSans.generated'),
  code: () => import('../Generated/Fonts/code.generated'),
}

/** Families that lack Cyrillic letters, with those that lend them. */
const FONT_NAMES: Partial<Record<FontFamily, string>> = {
  indieFlower: '"indieFlower", "Shantell_Sans"',
  kumbhSans: '"kumbhSans", "default"',
}

const FALLBACK_FONTS = 'BlinkMacSystemFont, "Segoe UI", Roboto, Helvetica, Arial, sans-serif'

export const getFontNames = (fontFamily: FontFamily = 'default') =>
  FONT_NAMES[fontFamily] ?? `"${fontFamily}"`

export const getFontStack = (fontFamily?: FontFamily) => `${getFontNames(fontFamily)}, ${FALLBACK_FONTS}`
