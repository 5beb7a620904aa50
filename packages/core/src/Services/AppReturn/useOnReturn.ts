import { IS_WEB } from '@core/Platform/Flags'
import { useEffect, useRef } from 'react'
import { AppState } from 'react-native'

/** In seconds. After that the visible data may have changed on another device. */
export const SECONDS_INACTIVE_UNTIL_RELOAD = 900

const MINUTE = 60_000

type Options = {
  secondsAway?: number
  /** False for screens on which the user may be thinking about a card. */
  isAlsoOnNewDay?: boolean
}

/**
 * Calls back when the app returns to the front after more than `secondsAway` seconds. In browsers only a long
 * absence counts, since users often switch tabs. It also calls back on a new day in an open app, since due cards
 * and the streak change with the day.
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
      else if (state === 'active' && (Date.now() - leftAt > secondsAway * 1000 || checkIsNewDay())) callBack()
      previous = state
    })
    // Checked regularly, since a sleeping computer would delay a timer for midnight.
    const timer = setInterval(() => {
      if (AppState.currentState === 'active' && checkIsNewDay()) callBack()
    }, MINUTE)
    return () => {
      subscription.remove()
      clearInterval(timer)
    }
  }, [secondsAway, isAlsoOnNewDay])
}
