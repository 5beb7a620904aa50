import { useEffect, useRef, useState } from 'react'
import { DURATION } from './constants'
import type { AlertState } from './types'

/** An alert that replaces another sinks it first and then rises itself. */
export function useAlertProgress(state: AlertState | undefined, onClose: () => void) {
  const [shown, setShown] = useState<AlertState>()
  const [isLeaving, setIsLeaving] = useState(false)
  const hasShown = useRef(false)
  hasShown.current = shown !== undefined
  const wanted = useRef(state)
  wanted.current = state

  useEffect(() => {
    const show = () => {
      setShown(state)
      setIsLeaving(false)
    }
    if (!state || !hasShown.current) return show()
    setIsLeaving(true)
    const timer = setTimeout(show, DURATION)
    return () => clearTimeout(timer)
  }, [state])

  // Also when it is interrupted by the next alert, which has an end of its own.
  const close = () => {
    // A slow submit may end, or a button be pressed, when another alert is already taking the place of this one.
    if (wanted.current !== shown) return
    setIsLeaving(true)
    setTimeout(onClose, DURATION)
  }

  return { shown, isLeaving, close }
}
