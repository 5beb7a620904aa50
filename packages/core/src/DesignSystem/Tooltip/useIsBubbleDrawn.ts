import { useEffect, useState } from 'react'
import { TOOLTIP_ANIMATION_DURATION } from './constants'

/** A bubble that is no longer wanted stays until it has faded out. */
export function useIsBubbleDrawn(isVisible: boolean) {
  const [isDrawn, setIsDrawn] = useState(isVisible)
  if (isVisible && !isDrawn) setIsDrawn(true)

  useEffect(() => {
    if (isVisible || !isDrawn) return
    const timer = setTimeout(() => setIsDrawn(false), TOOLTIP_ANIMATION_DURATION)
    return () => clearTimeout(timer)
  }, [isVisible, isDrawn])

  return isDrawn
}
