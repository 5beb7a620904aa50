import { type Infer, nullable, number, optional, record, type } from 'superstruct'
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

/** The card page falls back to it; it is never stored. */
export const ReserveFontFamilyType = { Shantell_Sans: 'Shantell_Sans' } as const

export const FontFamilySchema = enumOf({ ...BaseFontFamilyType, ...TavoFontFamilyType })
export type FontFamily = Infer<typeof FontFamilySchema>

/** The kinds of screen for which text settings are kept apart. */
export const ScreenDimensionType = { desktop: 'desktop', tablet: 'tablet', phone: 'phone' } as const
export type ScreenDimensionType = ValueOf<typeof ScreenDimensionType>

export const FontSettingsSchema = record(
  enumOf(ScreenDimensionType),
  nullable(
    type({
      fontFamily: optional(FontFamilySchema),
      size: number(),
      alignment: enumOf(FontSettingsAlignmentType),
    }),
  ),
)
export type FontSettings = Partial<Infer<typeof FontSettingsSchema>>
