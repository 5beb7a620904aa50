import type { ComponentType, ReactNode } from 'react'
import { Circle, Path } from 'react-native-svg'
import { THEME_DARK_COLORS } from '../../Tokens/ThemeColors/dark'
import { THEME_LIGHT_COLORS } from '../../Tokens/ThemeColors/light'
import type { ThemeColors } from '../../Tokens/ThemeColors/ThemeColors'
import type { DrawingProps } from '../makeIcon'
import { AlgorithmTile } from './AlgorithmTile'

type Hue = keyof ThemeColors['highlight']
type DrawSymbol = (ink: string, paper: string) => ReactNode

function makeIllustration(theme: ThemeColors, hue: Hue, draw: DrawSymbol): ComponentType<DrawingProps> {
  const symbol = draw(theme.colors[hue], theme.highlight[hue])
  return props => (
    <AlgorithmTile {...props} background={theme.highlight[hue]}>
      {symbol}
    </AlgorithmTile>
  )
}

/** A card that returns. */
const drawSpacedRepetition: DrawSymbol = ink => (
  <Path
    stroke={ink}
    d="M6.5 11.4a5.6 5.6 0 0 1 9.6-3.3l1.6 1.7M17.7 6.4v3.4h-3.4M17.5 12.6a5.6 5.6 0 0 1-9.6 3.3l-1.6-1.7M6.3 17.6v-3.4h3.4"
  />
)

const drawSpeedLearning: DrawSymbol = ink => (
  <Path fill={ink} stroke={ink} strokeWidth={1.2} d="M13.2 5.4 7.4 13h3.9l-.8 5.6 6.1-7.8h-4z" />
)

/** A spoken word. */
const drawLanguages: DrawSymbol = (ink, paper) => (
  <>
    <Path
      fill={ink}
      d="M7.6 5.2h8.8a2.4 2.4 0 0 1 2.4 2.4v6a2.4 2.4 0 0 1-2.4 2.4h-3.6l-3.6 3v-3H7.6a2.4 2.4 0 0 1-2.4-2.4v-6a2.4 2.4 0 0 1 2.4-2.4z"
    />
    <Path stroke={paper} strokeWidth={1.5} d="m9.4 13.2 2.6-5.6 2.6 5.6M10.4 11.4h3.2" />
  </>
)

const drawMedical: DrawSymbol = (ink, paper) => (
  <>
    <Path
      fill={ink}
      d="M12 18.9c-3-2.1-6.9-4.8-6.9-8.6a3.8 3.8 0 0 1 6.9-2.2 3.8 3.8 0 0 1 6.9 2.2c0 3.8-3.9 6.5-6.9 8.6z"
    />
    <Path stroke={paper} strokeWidth={1.5} d="M12 9.8v4.4M9.8 12h4.4" />
  </>
)

const drawCustom: DrawSymbol = (ink, paper) => (
  <>
    <Path stroke={ink} d="M6 8.4h12M6 15.6h12" />
    <Circle cx={14.6} cy={8.4} r={2} fill={paper} stroke={ink} />
    <Circle cx={9.4} cy={15.6} r={2} fill={paper} stroke={ink} />
  </>
)

const LIGHT = THEME_LIGHT_COLORS
const DARK = THEME_DARK_COLORS

export const AlgorithmGeneralSpacedRepetitionIcon = makeIllustration(LIGHT, 'blue', drawSpacedRepetition)
export const AlgorithmGeneralSpacedRepetitionDarkIcon = makeIllustration(DARK, 'blue', drawSpacedRepetition)
export const AlgorithmGeneralSpeedLearningIcon = makeIllustration(LIGHT, 'orange', drawSpeedLearning)
export const AlgorithmGeneralSpeedLearningDarkIcon = makeIllustration(DARK, 'orange', drawSpeedLearning)
export const AlgorithmLanguagesIcon = makeIllustration(LIGHT, 'violet', drawLanguages)
export const AlgorithmLanguagesDarkIcon = makeIllustration(DARK, 'violet', drawLanguages)
export const AlgorithmMedicalIcon = makeIllustration(LIGHT, 'red', drawMedical)
export const AlgorithmMedicalDarkIcon = makeIllustration(DARK, 'red', drawMedical)
export const AlgorithmCustomIcon = makeIllustration(LIGHT, 'green', drawCustom)
export const AlgorithmCustomDarkIcon = makeIllustration(DARK, 'green', drawCustom)
