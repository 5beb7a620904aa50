import { useCallback, useEffect, useRef } from 'react'

/** For answers that may come late: tells whether the component that asked is still there. */
export function useIsMounted(): () => boolean {
  const isMounted = useRef(true)
  useEffect(() => {
    isMounted.current = true
    return () => {
      isMounted.current = false
    }
  }, [])
  return useCallback(() => isMounted.current, [])
}
