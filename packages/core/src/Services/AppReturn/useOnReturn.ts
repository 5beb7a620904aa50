import { IS_WEB } from '@core/Platform/Flags'
import { useEffect, useRef } from 'react'
import { AppState } from 'react-native'

/** Seconds after which another device may well have studied what is on show. */
export const SECONDS_INACTIVE_UNTIL_RELOAD = 900

const MINUTE = 60_000

type Options = {
  secondsAway?: number
  /** False where people think about the card that they see. */
  isAlsoOnNewDay?: boolean
}

/**
 * Calls back when the app comes to the front again after that many seconds. People change between the tabs of a browser
 * all the time, so there only a long absence counts. A tab that nobody leaves overnight is looked at again in the
 * morning: what is due, and the streak, are those of a day.
 */
export function useOnReturn(
  callback: () => void,
  { secondsAway = IS_WEB ? SECONDS_INACTIVE_UNTIL_RELOAD : 0, isAlsoOnNewDay = true }: Options = {},
) {
  const latestCallback = useRef(callback)
  latestCallback.current = callback

  useEffect(() => {
    let previous = AppState.currentState
    let leftAt = Date.now()
    let day = new Date().toDateString()
    const checkIsNewDay = () => isAlsoOnNewDay && day !== new Date().toDateString()
    const callBack = () => {
      day = new Date().toDateString()
      latestCallback.current()
    }
    const subscription = AppState.addEventListener('change', state => {
      if (previous === 'active') leftAt = Date.now()
      else if (state === 'active' && (Date.now() - leftAt >= secondsAway * 1000 || checkIsNewDay()))
        callBack()
      previous = state
    })
    // Computers sleep, so the time until midnight can't be waited for in one go.
    const timer = setInterval(() => {
      if (AppState.currentState === 'active' && checkIsNewDay()) callBack()
    }, MINUTE)
    return () => {
      subscription.remove()
      clearInterval(timer)
    }
  }, [secondsAway, isAlsoOnNewDay])
}
