import { IS_WEB } from '@core/Platform/Flags'
import { useEffect, useRef } from 'react'

/** Tells that something on the page scrolls. Phones have no page: there it does nothing. */
export function useOnPageScroll(callback: (event: Event) => void) {
  const latest = useRef(callback)
  latest.current = callback

  useEffect(() => {
    if (!IS_WEB) return
    const listener = (event: Event) => latest.current(event)
    // Scroll events of inner elements don't bubble, but they can be captured.
    const options = { capture: true, passive: true }
    window.addEventListener('scroll', listener, options)
    return () => window.removeEventListener('scroll', listener, options)
  }, [])
}
