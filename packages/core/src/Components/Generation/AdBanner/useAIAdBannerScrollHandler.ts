import { useRef } from 'react'
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native'

/** How far the user must scroll back between two scroll events, in points, to see the banner. */
const SCROLL_DISTANCE_TO_SHOW = 10

/** Scrolling back towards the start means that the user has not found a deck yet. */
export function useAIAdBannerScrollHandler(show: () => void, isDisabled: boolean) {
  const lastOffset = useRef(0)
  return ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    if (isDisabled) return
    const offset = nativeEvent.contentOffset.y
    if (lastOffset.current - offset > SCROLL_DISTANCE_TO_SHOW) show()
    lastOffset.current = offset
  }
}
