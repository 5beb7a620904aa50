import { useEffect, useRef } from 'react'

/** Milliseconds within which two taps are one gesture. */
export const DOUBLE_TAP_TIME = 300

/**
 * For a press beside a layer's content. It does nothing until what is `shown` has stood for a moment: the second tap of a
 * double tap on the control that opened the layer lands there.
 */
export function useOutsidePress(shown: unknown, onPress: (() => void) | undefined): () => void {
  const openedAt = useRef(0)
  useEffect(() => {
    if (shown) openedAt.current = Date.now()
  }, [shown])
  return () => {
    if (Date.now() - openedAt.current >= DOUBLE_TAP_TIME) onPress?.()
  }
}
