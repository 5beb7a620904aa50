import { IS_WEB } from '@core/Platform/Flags'
import { useEffect, useRef } from 'react'
import { AppState } from 'react-native'

/** Seconds after which another device may well have studied what is on show. */
export const SECONDS_INACTIVE_UNTIL_RELOAD = 900

/**
 * Calls back when the app comes to the front again after that many seconds. People change between the tabs of a browser
 * all the time, so there only a long absence counts.
 */
export function useOnReturn(callback: () => void, secondsAway = IS_WEB ? SECONDS_INACTIVE_UNTIL_RELOAD : 0) {
  const latestCallback = useRef(callback)
  latestCallback.current = callback

  useEffect(() => {
    let previous = AppState.currentState
    let leftAt = Date.now()
    const subscription = AppState.addEventListener('change', state => {
      if (previous === 'active') leftAt = Date.now()
      else if (state === 'active' && Date.now() - leftAt >= secondsAway * 1000) latestCallback.current()
      previous = state
    })
    return () => subscription.remove()
  }, [secondsAway])
}
