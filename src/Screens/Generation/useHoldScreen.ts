import { useLatestCallback } from '@core/DesignSystem/Hooks/useLatestCallback'
import { useNavigation } from '@react-navigation/native'
import { useEffect, useRef } from 'react'

/**
 * Blocks all ways to leave a screen (its back button, the phone's, gestures and the browser's) and calls `ask` instead.
 * Returns the function that unblocks it.
 */
export function useHoldScreen(ask: () => void) {
  const navigation = useNavigation()
  const isHeld = useRef(true)
  const hold = useLatestCallback((event: { preventDefault: () => void }) => {
    if (!isHeld.current) return
    event.preventDefault()
    ask()
  })
  useEffect(() => navigation.addListener('beforeRemove', hold), [navigation, hold])
  return () => {
    isHeld.current = false
  }
}
