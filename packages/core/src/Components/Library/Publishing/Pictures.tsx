import { useTheme } from '@core/DesignSystem/Themes/useTheme'
import Svg, { Circle, Path } from 'react-native-svg'

const FRAME = { width: 24, height: 24, viewBox: '0 0 24 24' }

export function RocketIcon() {
  const { blue, blueLight, orange, red } = useTheme().colors.colors
  return (
    <Svg {...FRAME}>
      <Path d="M8 17.5c-2 .2-3.2 1.6-3.8 4.3 2.7-.6 4.1-1.8 4.3-3.8z" fill={orange} />
      <Path d="M9 9.5H5.6L3 13.6l4.2.8zM14.5 15v3.4L10.4 21l-.8-4.2z" fill={red} />
      <Path d="M21.5 2.5c-6-.3-10.8 2.6-14 9.6l4.4 4.4c7-3.2 9.9-8 9.6-14z" fill={blue} />
      <Circle cx={15.6} cy={8.4} r={2.1} fill={blueLight} />
    </Svg>
  )
}

export function HeartsIcon() {
  const { red, violet } = useTheme().colors.colors
  return (
    <Svg {...FRAME}>
      <Path
        d="M9 21.5C3 17 1.5 14.3 1.5 11.7A4 4 0 0 1 9 9.9a4 4 0 0 1 7.5 1.8C16.5 14.3 15 17 9 21.5z"
        fill={red}
      />
      <Path
        d="M18.5 10C15.9 8 15.1 6.7 15.1 5.4a1.9 1.9 0 0 1 3.4-1 1.9 1.9 0 0 1 3.4 1C21.9 6.7 21.1 8 18.5 10z"
        fill={violet}
      />
    </Svg>
  )
}

export function AcademicHatIcon() {
  const { blue, orange, violet } = useTheme().colors.colors
  return (
    <Svg {...FRAME}>
      <Path d="M6 11.5v4.8c0 1.5 2.7 2.7 6 2.7s6-1.2 6-2.7v-4.8l-6 3z" fill={violet} />
      <Path d="M12 4L1.5 9 12 14.2 22.5 9z" fill={blue} />
      <Path d="M20.3 10v5.8h1.4V9.4z" fill={orange} />
      <Circle cx={21} cy={16.8} r={1.3} fill={orange} />
    </Svg>
  )
}
