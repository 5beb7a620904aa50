import type { LearningCardData } from '@core/Store/Learning/learningSchemas'
import { useLayoutEffect, useRef } from 'react'

/** When the card came, in milliseconds. A card that comes again is looked at anew. */
export function useCardShownTimestamp(data: LearningCardData) {
  const shownAt = useRef({ data, time: 0 })
  useLayoutEffect(() => {
    shownAt.current = { data, time: Date.now() }
  }, [data])
  return () => shownAt.current.time
}
