import { Pressable } from 'react-native'
import { Pressable as GesturePressable } from 'react-native-gesture-handler'
import Animated from 'react-native-reanimated'
import type { PressSurface as Contract } from './types'

const AnimatedPressable = Animated.createAnimatedComponent(Pressable)
const AnimatedGesturePressable = Animated.createAnimatedComponent(GesturePressable)

export const PressSurface: Contract = ({ isGestureTouchable, ...props }) => {
  const Touchable = isGestureTouchable ? AnimatedGesturePressable : AnimatedPressable
  return <Touchable {...props} />
}
