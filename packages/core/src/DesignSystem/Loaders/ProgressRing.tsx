import { useTheme } from '@core/DesignSystem/Themes/useTheme'
import Svg, { Circle } from 'react-native-svg'

const LINE_WIDTH = 2

type Props = {
  percent: number
  size?: number
  /** For a ring over a picture. */
  isOnPicture?: boolean
}

/** Shows progress clockwise from the top. */
export function ProgressRing({ percent, size = 24, isOnPicture = false }: Props) {
  const { system, constants } = useTheme().colors
  const radius = (size - LINE_WIDTH) / 2
  const length = 2 * Math.PI * radius
  const circle = {
    cx: size / 2,
    cy: size / 2,
    r: radius,
    strokeWidth: LINE_WIDTH,
    fill: 'none',
    transform: `rotate(-90 ${size / 2} ${size / 2})`,
  }
  return (
    <Svg width={size} height={size}>
      <Circle {...circle} stroke={isOnPicture ? system.onSurfaceDisabled : system.onSurfaceVariant} />
      <Circle
        {...circle}
        stroke={isOnPicture ? constants.white : system.success}
        strokeLinecap="round"
        strokeDasharray={[(length * percent) / 100, length]}
      />
    </Svg>
  )
}
