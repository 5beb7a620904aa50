import Pointer from 'lucide-react-native/icons/pointer'
import type { DrawingProps } from '../makeIcon'

export function HandDown(props: DrawingProps) {
  return <Pointer {...props} style={{ transform: [{ rotate: '180deg' }] }} />
}
