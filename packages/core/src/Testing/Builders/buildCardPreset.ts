import type { CardPresetAPI } from '@core/Models/CardPreset'

/** The default style of the app. */
export const buildCardPreset = (overrides: Partial<CardPresetAPI> = {}): CardPresetAPI => ({
  id: 1,
  name: 'Default',
  userId: null,
  fontFamily: 'default',
  fontSettings: { desktop: null, tablet: null, phone: null },
  fontAlignment: null,
  cornerRadius: null,
  borderThickness: null,
  separatorThickness: null,
  dark: null,
  fontColor: null,
  backgroundImageUrl: null,
  cardBackgroundColor: null,
  cardBackgroundImageUrl: null,
  borderColor: null,
  separatorColor: null,
  separatorImageUrl: null,
  customCss: null,
  ...overrides,
})
