import { type Infer, nullable, number, object, optional, type Struct, type } from 'superstruct'
import { enumOf, type ValueOf } from './enumOf'

export const FontSettingsAlignmentType = { left: 'left', center: 'center', right: 'right' } as const
export type FontSettingsAlignmentType = ValueOf<typeof FontSettingsAlignmentType>

export const BaseFontFamilyType = {
  default: 'default',
  indieFlower: 'indieFlower',
  montserrat: 'montserrat',
  robotoMono: 'robotoMono',
  IBMPlexSans: 'IBMPlexSans',
  openDyslexic: 'openDyslexic',
  merriWeather: 'merriWeather',
} as const

export const TavoFontFamilyType = {
  tinos: 'tinos',
  sourceCodePro: 'sourceCodePro',
  golosText: 'golosText',
  kumbhSans: 'kumbhSans',
} as const

/** The fallback of the card page. Never stored. */
export const ReserveFontFamilyType = { Shantell_Sans: 'Shantell_Sans' } as const

export const FontFamilySchema = enumOf({ ...BaseFontFamilyType, ...TavoFontFamilyType })
export type FontFamily = Infer<typeof FontFamilySchema>

/** The kinds of screen with separate text settings. */
export const ScreenDimensionType = { desktop: 'desktop', tablet: 'tablet', phone: 'phone' } as const
export type ScreenDimensionType = ValueOf<typeof ScreenDimensionType>

const FontSettingsEntrySchema = type({
  fontFamily: optional(FontFamilySchema),
  size: number(),
  alignment: enumOf(FontSettingsAlignmentType),
})
export type FontSettingsEntry = Infer<typeof FontSettingsEntrySchema>

/** An optional entry for each kind of screen. */
export function byScreenDimension<Entry, Schema>(entry: Struct<Entry, Schema>) {
  const slot = optional(nullable(entry))
  return object({ desktop: slot, tablet: slot, phone: slot })
}

export const FontSettingsSchema = byScreenDimension(FontSettingsEntrySchema)
export type FontSettings = Infer<typeof FontSettingsSchema>
