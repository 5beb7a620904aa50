import { IS_WEB } from '@core/Platform/Flags'
import { useEffect } from 'react'
import { useLatestCallback } from './useLatestCallback'

/** Calls back when anything on the page scrolls. Does nothing on phones. */
export function useOnPageScroll(callback: (event: Event) => void) {
  const reportScroll = useLatestCallback(callback)

  useEffect(() => {
    if (!IS_WEB) return
    // Scroll events of inner elements don't bubble, but they can be captured.
    const options = { capture: true, passive: true }
    window.addEventListener('scroll', reportScroll, options)
    return () => window.removeEventListener('scroll', reportScroll, options)
  }, [reportScroll])
}
