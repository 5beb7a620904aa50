import type { CardPresetColors } from '@core/Models/CardPreset'
import type { FontFamily, FontSettings } from '@core/Models/FontSettings'

/** The deck's font settings for the current screen. */
export type FontSettingsData = NonNullable<FontSettings[keyof FontSettings]>

/** The fields of a card preset that the page uses. All may be missing. */
export type CardPagePreset = Partial<CardPresetColors> & {
  fontFamily?: FontFamily | null
  fontSize?: number | null
  fontAlignment?: FontSettingsData['alignment'] | null
  characterSpacing?: number | null
  wordSpacing?: number | null
  separatorThickness?: number | null
}
