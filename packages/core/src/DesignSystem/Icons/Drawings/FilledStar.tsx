import Star from 'lucide-react-native/icons/star'
import type { DrawingProps } from '../makeIcon'

export function FilledStar(props: DrawingProps) {
  return <Star {...props} fill={props.color} />
}
