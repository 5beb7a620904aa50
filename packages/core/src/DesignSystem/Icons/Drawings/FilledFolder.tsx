import Folder from 'lucide-react-native/icons/folder'
import type { DrawingProps } from '../makeIcon'

export function FilledFolder(props: DrawingProps) {
  return <Folder {...props} fill={props.color} />
}
