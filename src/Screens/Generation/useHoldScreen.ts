import { useLatestCallback } from '@core/DesignSystem/Hooks/useLatestCallback'
import { useNavigation } from '@react-navigation/native'
import { useEffect, useRef } from 'react'

/**
 * Holds every way out of a screen (its back button, the phone's, a gesture, the browser's) and asks instead. What it
 * returns lets go: the screen can then be left.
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
