import Animated from 'react-native-reanimated'
import type { MotionView as Contract } from './types'

export const MotionView: Contract = props => <Animated.View {...props} />
