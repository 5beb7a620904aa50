import { DEFAULT_ICON_SIZE } from '@core/DesignSystem/Icons/constants'
import type { IconComponent } from '@core/DesignSystem/Icons/makeIcon'
import { type Ref, useImperativeHandle } from 'react'
import type { ColorValue } from 'react-native'
import Animated, {
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated'

export type TabIconHandle = { play: () => void }

type Props = { ref: Ref<TabIconHandle>; Icon: IconComponent; color: ColorValue }

/** Gives a small hop when it is played. */
export function TabIcon({ ref, Icon, color }: Props) {
  const scale = useSharedValue(1)
  const isMotionReduced = useReducedMotion()
  useImperativeHandle(ref, () => ({
    play() {
      if (isMotionReduced) return
      scale.set(
        withSequence(withTiming(0.8, { duration: 90 }), withSpring(1, { damping: 6, stiffness: 220 })),
      )
    },
  }))
  const style = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }))

  return (
    <Animated.View style={style}>
      <Icon size={DEFAULT_ICON_SIZE} color={color} />
    </Animated.View>
  )
}
