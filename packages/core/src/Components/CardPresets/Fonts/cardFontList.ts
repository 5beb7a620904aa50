import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { FontFamily } from '@core/Models/FontSettings'

/** Fonts keep their own names in every language. */
const FONT_TITLES = {
  default: undefined,
  indieFlower: 'Indie Flowers',
  montserrat: 'Montserrat',
  robotoMono: 'Roboto Mono',
  IBMPlexSans: 'IBM Plex Sans',
  openDyslexic: 'Open Dyslexic',
  merriWeather: 'MerriWeather',
  tinos: 'Tinos',
  sourceCodePro: 'Source Code Pro',
  golosText: 'Golos Text',
  kumbhSans: 'Kumbh Sans',
} as const satisfies Record<FontFamily, string | undefined>

/** All fonts, in the order in which the user sees them. */
export const FONTS = Object.keys(FONT_TITLES) as FontFamily[]

export const getFontTitle = (font: FontFamily) => FONT_TITLES[font] ?? CoreI18n.t('Common_Default')
