import { Path } from 'react-native-svg'
import type { DrawingProps } from '../makeIcon'
import { LineArt } from './LineArt'

export function FilledTrash(props: DrawingProps) {
  return (
    <LineArt {...props}>
      <Path d="M3 6h18M8 6V4a2 2 0 0 1 2-2h4a2 2 0 0 1 2 2v2" />
      <Path
        d="M5 9h14v11a2 2 0 0 1-2 2H7a2 2 0 0 1-2-2zM10 13v5h0v-5M14 13v5h0v-5"
        fill={props.color}
        fillRule="evenodd"
      />
    </LineArt>
  )
}
