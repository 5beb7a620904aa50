import { useWindowDimensions } from 'react-native'
import { Gesture, type PanGesture } from 'react-native-gesture-handler'
import { type SharedValue, withDelay, withTiming } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { useLatestCallback } from '../Hooks/useLatestCallback'

const MIN_DISTANCE = 120
const MIN_VELOCITY = 800
const RETURN_DURATION = 200
/** For the owner to begin closing; one that asks first keeps its content. */
const ANSWER_DURATION = 150

/** Lets a finger pull the content down. */
export function useSwipeToClose(
  progress: SharedValue<number>,
  isEnabled: boolean,
  onSwipeComplete: (() => void) | undefined,
): PanGesture {
  const { height } = useWindowDimensions()
  const complete = useLatestCallback(onSwipeComplete)

  return Gesture.Pan()
    .enabled(isEnabled)
    .activeOffsetY(12)
    .failOffsetY(-4)
    .failOffsetX([-12, 12])
    .onUpdate(({ translationY }) => {
      progress.set(1 - Math.max(0, translationY) / height)
    })
    .onEnd(({ translationY, velocityY }) => {
      const isPulledAway = translationY > MIN_DISTANCE || velocityY > MIN_VELOCITY
      if (isPulledAway) scheduleOnRN(complete)
      const comeBack = withTiming(1, { duration: RETURN_DURATION })
      progress.set(isPulledAway ? withDelay(ANSWER_DURATION, comeBack) : comeBack)
    })
}
