import { useEffect, useRef } from 'react'

/** The second tap of a double tap on the control that opened a layer lands beside the layer's content. */
const DOUBLE_TAP_MS = 300

/** For a press beside a layer's content. It does nothing until what is `shown` has stood for a moment. */
export function useOutsidePress(shown: unknown, onPress: (() => void) | undefined): () => void {
  const openedAt = useRef(0)
  useEffect(() => {
    if (shown) openedAt.current = Date.now()
  }, [shown])
  return () => {
    if (Date.now() - openedAt.current >= DOUBLE_TAP_MS) onPress?.()
  }
}
