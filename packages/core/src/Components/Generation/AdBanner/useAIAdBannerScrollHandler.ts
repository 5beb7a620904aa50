import { useRef } from 'react'
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native'

/** Points between two events. */
const SCROLL_DISTANCE_TO_SHOW = 10

/** Who turns back towards the start of a list has not found anything yet. */
export function useAIAdBannerScrollHandler(show: () => void, isDisabled: boolean) {
  const lastOffset = useRef(0)
  return ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    if (isDisabled) return
    const offset = nativeEvent.contentOffset.y
    if (lastOffset.current - offset > SCROLL_DISTANCE_TO_SHOW) show()
    lastOffset.current = offset
  }
}
