import { useEffect, useState } from 'react'
import { type SharedValue, useSharedValue, withTiming } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { DURATION, EASING } from './constants'
import type { AlertState } from './types'

const TIMING = { duration: DURATION, easing: EASING }

/**
 * An alert that replaces another sinks it first and then rises itself. The progress runs from 0,
 * hidden, to 1, shown.
 */
export function useAlertProgress(
  state: AlertState | undefined,
  onClose: () => void,
): { shown: AlertState | undefined; progress: SharedValue<number>; close: () => void } {
  const [shown, setShown] = useState<AlertState>()
  const progress = useSharedValue(0)

  useEffect(() => {
    if (!state) {
      progress.set(0)
      setShown(undefined)
      return
    }
    const rise = () => {
      setShown(state)
      progress.set(withTiming(1, TIMING))
    }
    progress.set(
      withTiming(0, TIMING, isFinished => {
        'worklet'
        if (isFinished) scheduleOnRN(rise)
      }),
    )
  }, [state, progress])

  // Also when it is interrupted by the next alert, which has an end of its own.
  const close = () => {
    progress.set(
      withTiming(0, TIMING, () => {
        'worklet'
        scheduleOnRN(onClose)
      }),
    )
  }

  return { shown, progress, close }
}
