import type { ServiceTexts } from '../Server/Texts/de.ts'

interface CardPresetColours {
  fontColor: string | null
  backgroundColor: string | null
  backgroundImageUrl: string | null
  cardBackgroundColor: string | null
  cardBackgroundImageUrl: string | null
  borderColor: string | null
  separatorColor: string | null
  separatorImageUrl: string | null
  customCss: string | null
}

interface TextSpacing {
  fontSize: number | null
  lineSpacing: number | null
  characterSpacing: number | null
  wordSpacing: number | null
}

interface CardPreset extends CardPresetColours {
  id: number
  name: keyof ServiceTexts
  userId: null
  fontFamily: string
  fontSettings: { phone: TextSpacing; tablet: TextSpacing }
  fontAlignment: 'left' | 'center' | 'right' | null
  cornerRadius: number | null
  borderThickness: number | null
  separatorThickness: number | null
  dark: CardPresetColours | null
}

const DEFAULT_CARD_PRESET_ID = 1

const NO_COLOURS: CardPresetColours = {
  fontColor: null,
  backgroundColor: null,
  backgroundImageUrl: null,
  cardBackgroundColor: null,
  cardBackgroundImageUrl: null,
  borderColor: null,
  separatorColor: null,
  separatorImageUrl: null,
  customCss: null,
}

const createSpacing = (fontSize: number | null, spacing: Partial<TextSpacing> = {}): TextSpacing => ({
  fontSize,
  lineSpacing: null,
  characterSpacing: null,
  wordSpacing: null,
  ...spacing,
})

const createPreset = (
  id: number,
  name: CardPreset['name'],
  fontFamily: string,
  size: number | null,
  options: Partial<CardPreset> & { spacing?: Partial<TextSpacing> } = {},
): CardPreset => {
  const { spacing, ...preset } = options
  return {
    id,
    name,
    userId: null,
    fontFamily,
    fontSettings: {
      phone: createSpacing(size, spacing),
      tablet: createSpacing(size && size + 4, spacing),
    },
    fontAlignment: null,
    cornerRadius: null,
    borderThickness: null,
    separatorThickness: null,
    dark: null,
    ...NO_COLOURS,
    ...preset,
  }
}

/** The card styles that come with the app, in the order of their tiles. `separators` is the address of the drawings. */
export const createCardPresets = (separators: string): CardPreset[] => [
  createPreset(DEFAULT_CARD_PRESET_ID, 'Classic', 'default', null),
  createPreset(2, 'Paper', 'merriWeather', 20, {
    cornerRadius: 12,
    borderThickness: 1,
    separatorThickness: 1,
    fontColor: '#3B2F24',
    backgroundColor: '#EFE6D8',
    cardBackgroundColor: '#FBF6EC',
    borderColor: '#E0D2BC',
    separatorColor: '#CDB899',
    dark: {
      ...NO_COLOURS,
      fontColor: '#EFE3D0',
      backgroundColor: '#1F1A15',
      cardBackgroundColor: '#2C251E',
      borderColor: '#43382C',
      separatorColor: '#6B5A46',
    },
  }),
  createPreset(3, 'Notebook', 'indieFlower', 24, {
    fontAlignment: 'left',
    cornerRadius: 20,
    fontColor: '#20355C',
    backgroundColor: '#DCE7F7',
    cardBackgroundColor: '#FFFFFF',
    separatorImageUrl: `${separators}/wave.svg`,
    dark: {
      ...NO_COLOURS,
      fontColor: '#D5E3FB',
      backgroundColor: '#121A29',
      cardBackgroundColor: '#1B263A',
      separatorImageUrl: `${separators}/wave.svg`,
    },
  }),
  createPreset(4, 'Meadow', 'kumbhSans', 20, {
    cornerRadius: 28,
    borderThickness: 2,
    fontColor: '#17402F',
    backgroundColor: '#D9EDE1',
    cardBackgroundColor: '#F4FBF6',
    borderColor: '#9CCDB1',
    separatorImageUrl: `${separators}/dots.svg`,
    dark: {
      ...NO_COLOURS,
      fontColor: '#D3EFDF',
      backgroundColor: '#0F1D17',
      cardBackgroundColor: '#172B22',
      borderColor: '#2F5C46',
      separatorImageUrl: `${separators}/dots.svg`,
    },
  }),
  createPreset(5, 'Terminal', 'sourceCodePro', 16, {
    fontAlignment: 'left',
    cornerRadius: 0,
    borderThickness: 2,
    separatorThickness: 2,
    fontColor: '#C9F2D0',
    backgroundColor: '#0B0F0D',
    cardBackgroundColor: '#121815',
    borderColor: '#2C6B3D',
    separatorColor: '#2C6B3D',
  }),
  createPreset(6, 'Easy reading', 'openDyslexic', 24, {
    fontAlignment: 'left',
    cornerRadius: 16,
    separatorThickness: 3,
    fontColor: '#1E1E1E',
    backgroundColor: '#F2ECD9',
    cardBackgroundColor: '#FFFBEF',
    separatorColor: '#C9B77F',
    spacing: { characterSpacing: 1, wordSpacing: 4 },
    dark: {
      ...NO_COLOURS,
      fontColor: '#F1ECDD',
      backgroundColor: '#1A1915',
      cardBackgroundColor: '#262419',
      separatorColor: '#6E6444',
    },
  }),
]

const createSeparator = (drawing: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 36 3" preserveAspectRatio="none">${drawing}</svg>`

export const SEPARATORS: ReadonlyMap<string, string> = new Map([
  [
    'wave.svg',
    createSeparator(
      '<path d="M0 1.5q3-2 6 0t6 0 6 0 6 0 6 0 6 0" fill="none" stroke="#5B8DEF" stroke-width=".8"/>',
    ),
  ],
  [
    'dots.svg',
    createSeparator([8, 18, 28].map(x => `<circle cx="${x}" cy="1.5" r="1.2" fill="#4FA877"/>`).join('')),
  ],
])
