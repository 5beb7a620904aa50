import { Path } from 'react-native-svg'
import type { DrawingProps } from '../makeIcon'
import { LineArt } from './LineArt'

/** A gap in a text: three dots in brackets. */
export function ClozeMark(props: DrawingProps) {
  return (
    <LineArt {...props}>
      <Path d="M7 5H4a1 1 0 0 0-1 1v12a1 1 0 0 0 1 1h3M17 5h3a1 1 0 0 1 1 1v12a1 1 0 0 1-1 1h-3" />
      <Path d="M8 12h.01M12 12h.01M16 12h.01" />
    </LineArt>
  )
}
