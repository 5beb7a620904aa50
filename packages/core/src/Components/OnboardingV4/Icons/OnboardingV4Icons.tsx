import { makeIcon } from '@core/DesignSystem/Icons/makeIcon'
import { ColorPrimitive } from '@core/DesignSystem/Tokens/ColorPrimitive'
import type { ReactNode } from 'react'
import Svg, { Circle, G, Path, Rect } from 'react-native-svg'

const {
  White,
  Gray2000: Ink,
  Blue100,
  Blue200,
  Blue270,
  Blue600: Blue,
  Violet300: Lavender,
  Violet400: Violet,
  Orange250: Yellow,
  Orange300: Amber,
  Orange400: Orange,
  Green300: Lime,
  Green500: Green,
  Red300: Red,
} = ColorPrimitive

/** Icons in fixed colours, drawn in a square of 40. */
const draw = (shapes: ReactNode) =>
  makeIcon(({ width, height }) => (
    <Svg
      width={width}
      height={height}
      viewBox="0 0 40 40"
      fill="none"
      strokeLinecap="round"
      strokeLinejoin="round"
    >
      {shapes}
    </Svg>
  ))

/** A graduate's cap. */
export const EntranceExamIcon = draw(
  <>
    <Path fill={Violet} d="M9 19v8c0 3 5 5.5 11 5.5S31 30 31 27v-8z" />
    <Path
      fill={Ink}
      d="M18.6 7.6a3 3 0 0 1 2.8 0l14.6 7.2c1.6.8 1.6 3 0 3.8l-14.6 7.2a3 3 0 0 1-2.8 0L4 18.6c-1.6-.8-1.6-3 0-3.8z"
    />
    <Path stroke={Amber} strokeWidth={2.4} d="M20 17l13 3.5v7" />
    <Circle cx={33} cy={29.5} r={2.6} fill={Amber} />
  </>,
)

/** An exam paper with a tick. */
export const MidtermsFinalsIcon = draw(
  <>
    <Rect x={7} y={4} width={24} height={32} rx={5} fill={Lavender} />
    <Rect x={9} y={4} width={24} height={32} rx={5} fill={Blue200} />
    <Path stroke={Blue} strokeWidth={2.8} d="M15 12h12M15 18.5h8" />
    <Circle cx={28} cy={29} r={8} fill={Green} />
    <Path stroke={White} strokeWidth={2.6} d="M24.5 29l2.6 2.6 4.6-5" />
  </>,
)

/** Speech bubbles. */
export const LanguageProficiencyIcon = draw(
  <>
    <Path
      fill={Amber}
      d="M8 5h15a5 5 0 0 1 5 5v7a5 5 0 0 1-5 5H13l-5.5 5V21.9A5 5 0 0 1 3 17v-7a5 5 0 0 1 5-5z"
    />
    <Path
      fill={Blue}
      d="M17 15h15a5 5 0 0 1 5 5v7a5 5 0 0 1-4.5 4.9V37L27 32H17a5 5 0 0 1-5-5v-7a5 5 0 0 1 5-5z"
    />
    <G fill={White}>
      <Circle cx={19} cy={23.5} r={2} />
      <Circle cx={24.5} cy={23.5} r={2} />
      <Circle cx={30} cy={23.5} r={2} />
    </G>
  </>,
)

/** A medal. */
export const ProfessionalCertIcon = draw(
  <>
    <Path fill={Red} d="M12 22l-3 14 6-2.5 3 4 2-12zM28 22l3 14-6-2.5-3 4-2-12z" />
    <Circle cx={20} cy={16} r={12} fill={Amber} />
    <Circle cx={20} cy={16} r={8} fill={Yellow} />
    <Path fill={White} d="M20 10.5l1.7 3.5 3.8.5-2.8 2.7.7 3.8-3.4-1.8-3.4 1.8.7-3.8-2.8-2.7 3.8-.5z" />
  </>,
)

/** An open book. */
export const GeneralLearningIcon = draw(
  <>
    <Path
      fill={Violet}
      d="M4 11a3 3 0 0 1 3-3h9a4 4 0 0 1 4 4 4 4 0 0 1 4-4h9a3 3 0 0 1 3 3v18a3 3 0 0 1-3 3h-9a4 4 0 0 0-4 3 4 4 0 0 0-4-3H7a3 3 0 0 1-3-3z"
    />
    <Path fill={Blue100} d="M7.5 7H16a4 4 0 0 1 4 4v18.5a6 6 0 0 0-4-1.5H7.5z" />
    <Path fill={Blue200} d="M32.5 7H24a4 4 0 0 0-4 4v18.5a6 6 0 0 1 4-1.5h8.5z" />
    <Path stroke={Lavender} strokeWidth={2} d="M11 13h5M11 18h5M24 13h5M24 18h5" />
  </>,
)

/** A heart and its beat. */
export const MedicalSciencesIcon = draw(
  <>
    <Path
      fill={Red}
      d="M20 35C9 28 4 22 4 15.5A8.5 8.5 0 0 1 20 11.5a8.5 8.5 0 0 1 16 4C36 22 31 28 20 35z"
    />
    <Path stroke={White} strokeWidth={2.6} d="M9 20h6l2.5-5.5 4.5 10 2.5-4.5H31" />
  </>,
)

/** A flask. */
export const NaturalSciencesIcon = draw(
  <>
    <Path fill={Blue200} d="M15 6h10v10l9 14.5a4 4 0 0 1-3.4 6H9.4a4 4 0 0 1-3.4-6L15 16z" />
    <Path fill={Green} d="M11 23.5q4.5-2.5 9 0t9 0l4.6 7.3a3 3 0 0 1-2.6 4.7H9a3 3 0 0 1-2.6-4.7z" />
    <Rect x={12.5} y={3.5} width={15} height={4.5} rx={2.25} fill={Lavender} />
    <G fill={White} opacity={0.8}>
      <Circle cx={16} cy={29} r={1.8} />
      <Circle cx={23} cy={31} r={2.4} />
    </G>
    <Circle cx={20} cy={17} r={1.6} fill={Lime} />
  </>,
)

export const FireIcon = draw(
  <>
    <Path
      fill={Orange}
      d="M21 3c1 7 11 10.5 11 21a12 12 0 0 1-24 0c0-5 3-7.5 4.5-11 2 1 3 2.5 3.5 4.5C19.5 14 21.5 9 21 3z"
    />
    <Path
      fill={Yellow}
      d="M20.5 19c.5 3.5 5.5 5 5.5 10a6 6 0 0 1-12 0c0-3 2-4 3-6 1 .5 1.5 1.2 1.8 2 1.2-1.5 1.9-3.5 1.7-6z"
    />
  </>,
)

/** The app's own icon, as the home screen shows it. */
export const TavoAppIcon = draw(
  <>
    <Rect width={40} height={40} rx={9} fill={Blue} />
    <Rect x={10} y={7.5} width={18} height={23} rx={4} fill={Blue270} transform="rotate(-10 19 19)" />
    <Rect x={11.5} y={9} width={18.5} height={23.5} rx={4} fill={White} />
    <Path stroke={Blue} strokeWidth={3.4} d="M16.25 16h9M20.75 16v10.4" />
  </>,
)
