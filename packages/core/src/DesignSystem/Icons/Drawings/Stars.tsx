import { Path } from 'react-native-svg'
import type { DrawingProps } from '../makeIcon'
import { LineArt } from './LineArt'

const OUTLINE =
  'M11.525 2.295a.53.53 0 0 1 .95 0l2.31 4.679a2.123 2.123 0 0 0 1.595 1.16l5.166.756a.53.53 0 0 1 .294.904l-3.736 3.638a2.123 2.123 0 0 0-.611 1.878l.882 5.14a.53.53 0 0 1-.771.56l-4.618-2.428a2.122 2.122 0 0 0-1.973 0L6.396 21.01a.53.53 0 0 1-.77-.56l.881-5.139a2.122 2.122 0 0 0-.611-1.879L2.16 9.795a.53.53 0 0 1 .294-.906l5.165-.755a2.122 2.122 0 0 0 1.597-1.16z'

const LEFT_HALF =
  'M12 2a.53.53 0 0 0-.475.295L9.216 6.974a2.122 2.122 0 0 1-1.597 1.16l-5.165.755a.53.53 0 0 0-.294.906l3.736 3.637a2.122 2.122 0 0 1 .611 1.879l-.881 5.139a.53.53 0 0 0 .77.56l4.617-2.428A2.122 2.122 0 0 1 12 18.34z'

export function FilledStar(props: DrawingProps) {
  return (
    <LineArt {...props}>
      <Path d={OUTLINE} fill={props.color} />
    </LineArt>
  )
}

export function HalfStar(props: DrawingProps) {
  return (
    <LineArt {...props}>
      <Path d={OUTLINE} />
      <Path d={LEFT_HALF} fill={props.color} stroke="none" />
    </LineArt>
  )
}
