import { Circle, Path, Rect } from 'react-native-svg'
import type { DrawingProps } from '../makeIcon'
import { LineArt } from './LineArt'

export function InstagramOutline(props: DrawingProps) {
  return (
    <LineArt {...props}>
      <Rect x={2} y={2} width={20} height={20} rx={5.5} />
      <Circle cx={12} cy={12} r={4.25} />
      <Path d="M17.5 6.5h.01" />
    </LineArt>
  )
}
