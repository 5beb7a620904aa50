import { View } from 'react-native'
import { toWebStyle } from './toWebStyle'
import type { MotionView as Contract } from './types'

/** Does without the animation library, which weighs more than everything else on a first screen. */
export const MotionView: Contract = ({ style, ...props }) => <View {...props} style={toWebStyle(style)} />
