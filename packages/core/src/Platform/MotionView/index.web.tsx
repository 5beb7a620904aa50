import { View } from 'react-native'
import { toWebStyle } from './toWebStyle'
import type { MotionView as Contract } from './types'

/** Avoids the animation library, which is larger than everything else in the first load. */
export const MotionView: Contract = ({ style, ...props }) => <View {...props} style={toWebStyle(style)} />
