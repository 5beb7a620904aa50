import type { CardPresetAPI, CardPresetColors, CardPresetSpacing } from '@core/Models/CardPreset'
import {
  BaseFontFamilyType,
  FontSettingsAlignmentType,
  type ScreenDimensionType,
} from '@core/Models/FontSettings'

/** A card style in the app, with the text settings for the current kind of screen. */
export type CardPreset = Omit<CardPresetAPI, 'fontSettings'> & CardPresetColors & CardPresetSpacing

/** The defaults for missing values of a style. */
export const CARD_PRESET_DEFAULT_VALUES = {
  fontFamily: BaseFontFamilyType.default,
  fontSize: 20,
  fontAlignment: FontSettingsAlignmentType.center,
  lineSpacing: null,
  characterSpacing: null,
  wordSpacing: null,
  cornerRadius: null,
  borderThickness: null,
  separatorThickness: null,
  fontColor: null,
  backgroundColor: null,
  backgroundImageUrl: null,
  cardBackgroundColor: null,
  cardBackgroundImageUrl: null,
  borderColor: null,
  separatorColor: null,
  separatorImageUrl: null,
  customCss: null,
  dark: null,
} satisfies Omit<CardPreset, 'id' | 'name' | 'userId'>

export type CardPresetField = keyof typeof CARD_PRESET_DEFAULT_VALUES

/** Adds the settings for one kind of screen to the record. */
export function createCardPreset(
  { fontSettings, ...preset }: CardPresetAPI,
  screenDimensionType: ScreenDimensionType,
): CardPreset {
  const settings = fontSettings?.[screenDimensionType] ?? {
    fontSize: null,
    fontAlignment: null,
    wordSpacing: null,
    lineSpacing: null,
  }
  return { ...preset, ...settings }
}
