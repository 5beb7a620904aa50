import Animated, { LinearTransition } from 'react-native-reanimated'
import type { RearrangingView as Contract } from './types'

export const RearrangingView: Contract = props => (
  <Animated.View {...props} layout={LinearTransition.duration(200)} />
)
