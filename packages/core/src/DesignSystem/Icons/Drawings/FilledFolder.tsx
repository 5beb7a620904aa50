import { Path } from 'react-native-svg'
import type { DrawingProps } from '../makeIcon'
import { LineArt } from './LineArt'

const OUTLINE =
  'M20 20a2 2 0 0 0 2-2V8a2 2 0 0 0-2-2h-7.9a2 2 0 0 1-1.69-.9L9.6 3.9A2 2 0 0 0 7.93 3H4a2 2 0 0 0-2 2v13a2 2 0 0 0 2 2Z'

export function FilledFolder(props: DrawingProps) {
  return (
    <LineArt {...props}>
      <Path d={OUTLINE} fill={props.color} />
    </LineArt>
  )
}
