import Svg, { Circle, Path, Rect } from 'react-native-svg'
import type { MarkProps } from './Mark'

export function EmailMark({ width = 24, height = 24, color, fill }: MarkProps) {
  return (
    <Svg width={width} height={height} viewBox="0 0 24 24" strokeLinecap="round" strokeLinejoin="round">
      <Circle cx={12} cy={12} r={12} fill={fill} />
      <Rect x={5.5} y={7.5} width={13} height={9.5} rx={1.8} fill="none" stroke={color} strokeWidth={1.6} />
      <Path d="m6 8.6 6 4.4 6-4.4" fill="none" stroke={color} strokeWidth={1.6} />
    </Svg>
  )
}
