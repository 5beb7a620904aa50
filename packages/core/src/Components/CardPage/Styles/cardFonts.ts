import { type FontFamily, FontFamilySchema } from '@core/Models/FontSettings'
import type { CardPagePreset, FontSettingsData } from '../types'

/** One file of a card font. */
export type CardFontFace = {
  name: string
  /** The characters that it draws, as they stand between the brackets of a pattern. */
  characters: string
  isItalic: boolean
  /** The file is text in the app's bundle: a card looks the same without a connection. */
  load: () => Promise<{ CSS: string }>
}

/** By the ids of the families; `code` is that of code blocks in any font. */
export type CardFontFaces = Readonly<Record<FontFamily | 'code', readonly CardFontFace[]>>

/** Families that lack Cyrillic letters, with those that lend them. */
const FONT_NAMES: Partial<Record<FontFamily, string>> = {
  indieFlower: '"indieFlower", "Shantell_Sans"',
  kumbhSans: '"kumbhSans", "default"',
}

const FALLBACK_FONTS = 'BlinkMacSystemFont, "Segoe UI", Roboto, Helvetica, Arial, sans-serif'

/** The deck's font, else that of its preset. A newer service may name one that is not known here yet. */
export function getFontFamily(
  fontSettingsData: FontSettingsData | null | undefined,
  cardPreset: CardPagePreset | null | undefined,
): FontFamily {
  const fontFamily = fontSettingsData?.fontFamily || cardPreset?.fontFamily
  return FontFamilySchema.is(fontFamily) ? fontFamily : 'default'
}

const getFontNames = (fontFamily: FontFamily) => FONT_NAMES[fontFamily] ?? `"${fontFamily}"`

export const getFontStack = (fontFamily: FontFamily) => `${getFontNames(fontFamily)}, ${FALLBACK_FONTS}`
