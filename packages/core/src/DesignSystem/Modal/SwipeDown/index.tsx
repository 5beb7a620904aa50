import { StyleSheet } from 'react-native'
import { Gesture, GestureDetector } from 'react-native-gesture-handler'
import Animated, { useAnimatedStyle, useSharedValue, withDelay, withTiming } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { useLatestCallback } from '../../Hooks/useLatestCallback'
import type { SwipeDown as Contract } from './types'

const MIN_DISTANCE = 120
const MIN_VELOCITY = 800
const RETURN_DURATION = 200
/** Milliseconds for the caller to start closing. If it asks the user first, the content slides back. */
const ANSWER_DURATION = 150

export const SwipeDown: Contract = ({ isEnabled, onComplete, children }) => {
  const distance = useSharedValue(0)
  const complete = useLatestCallback(onComplete)
  const pan = Gesture.Pan()
    .enabled(isEnabled)
    .activeOffsetY(12)
    .failOffsetY(-4)
    .failOffsetX([-12, 12])
    .onUpdate(({ translationY }) => {
      distance.set(Math.max(0, translationY))
    })
    .onEnd(({ translationY, velocityY }) => {
      const isPulledAway = translationY > MIN_DISTANCE || velocityY > MIN_VELOCITY
      if (isPulledAway) scheduleOnRN(complete)
      const comeBack = withTiming(0, { duration: RETURN_DURATION })
      distance.set(isPulledAway ? withDelay(ANSWER_DURATION, comeBack) : comeBack)
    })
  const style = useAnimatedStyle(() => ({ transform: [{ translateY: distance.get() }] }))

  return (
    <GestureDetector gesture={pan}>
      <Animated.View pointerEvents="box-none" style={[StyleSheet.absoluteFill, style]}>
        {children}
      </Animated.View>
    </GestureDetector>
  )
}
