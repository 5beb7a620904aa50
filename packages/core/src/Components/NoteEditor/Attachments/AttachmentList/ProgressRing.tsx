import { useTheme } from '@core/DesignSystem/Themes/useTheme'
import Svg, { Circle } from 'react-native-svg'

const SIZE = 24
const LINE_WIDTH = 2
const RADIUS = (SIZE - LINE_WIDTH) / 2
const FROM_THE_TOP = `rotate(-90 ${SIZE / 2} ${SIZE / 2})`
const LENGTH = 2 * Math.PI * RADIUS

export function ProgressRing({ percent }: { percent: number }) {
  const { system, constants } = useTheme().colors
  const circle = {
    cx: SIZE / 2,
    cy: SIZE / 2,
    r: RADIUS,
    strokeWidth: LINE_WIDTH,
    fill: 'none',
    transform: FROM_THE_TOP,
  }
  return (
    <Svg width={SIZE} height={SIZE}>
      <Circle {...circle} stroke={system.onSurfaceDisabled} />
      <Circle
        {...circle}
        stroke={constants.white}
        strokeLinecap="round"
        strokeDasharray={[(LENGTH * percent) / 100, LENGTH]}
      />
    </Svg>
  )
}
