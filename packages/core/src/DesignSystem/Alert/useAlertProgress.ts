import { useEffect, useRef, useState } from 'react'
import { DURATION } from './constants'
import type { AlertState } from './types'

/** When an alert replaces another, the old one first slides out. */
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

  // The timer is never cancelled: otherwise an alert that another one interrupts while it closes would come back.
  const close = () => {
    // Another alert may be replacing this one when a slow submit ends or a button is pressed.
    if (wanted.current !== shown) return
    setIsLeaving(true)
    setTimeout(onClose, DURATION)
  }

  return { shown, isLeaving, close }
}
