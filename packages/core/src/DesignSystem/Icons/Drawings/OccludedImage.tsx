import { Path, Rect } from 'react-native-svg'
import type { DrawingProps } from '../makeIcon'
import { LineArt } from './LineArt'

/** A picture with two of its labels covered. */
export function OccludedImage(props: DrawingProps) {
  return (
    <LineArt {...props}>
      <Rect x={3} y={3} width={18} height={18} rx={2} />
      <Rect x={7} y={7} width={6} height={3} rx={0.5} fill={props.color} />
      <Rect x={11} y={14} width={6} height={3} rx={0.5} fill={props.color} />
      <Path d="M16.5 8.5h.01M7.5 15.5h.01" />
    </LineArt>
  )
}
