import Flame from 'lucide-react-native/icons/flame'
import type { DrawingProps } from '../makeIcon'

export function FilledFlame(props: DrawingProps) {
  return <Flame {...props} fill={props.color} />
}
