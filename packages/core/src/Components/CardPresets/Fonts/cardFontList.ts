import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { FontFamily } from '@core/Models/FontSettings'

/** The fonts of cards by their own names, which no language translates. */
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

/** In the order in which they are offered. */
export const FONTS = Object.keys(FONT_TITLES) as FontFamily[]

export const getFontTitle = (font: FontFamily) => FONT_TITLES[font] ?? CoreI18n.t('Common_Default')
