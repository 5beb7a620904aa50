import { useEffect, useState } from 'react'
import { Easing, type SharedValue, useSharedValue, withTiming } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { useLatestCallback } from '../Hooks/useLatestCallback'

type Options = { isVisible: boolean; inTiming: number; outTiming: number; onShown?: () => void }

// Arrives gently and leaves quickly: what the user asked for shows itself, what is done goes.
const IN = Easing.bezier(0.32, 0.72, 0, 1)
const OUT = Easing.bezier(0.4, 0, 0.9, 0.6)

/** Keeps something drawn until it has left. The progress runs from 0, gone, to 1, there. */
export function usePresence(options: Options): { isPresent: boolean; progress: SharedValue<number> } {
  const { isVisible, inTiming, outTiming } = options
  const [isPresent, setIsPresent] = useState(isVisible)
  if (isVisible && !isPresent) setIsPresent(true)
  const progress = useSharedValue(0)
  const reportShown = useLatestCallback(options.onShown)

  useEffect(() => {
    const finish = isVisible ? reportShown : () => setIsPresent(false)
    const timing = isVisible ? { duration: inTiming, easing: IN } : { duration: outTiming, easing: OUT }
    progress.set(
      withTiming(isVisible ? 1 : 0, timing, isFinished => {
        'worklet'
        if (isFinished) scheduleOnRN(finish)
      }),
    )
  }, [isVisible, inTiming, outTiming, progress, reportShown])

  return { isPresent, progress }
}
