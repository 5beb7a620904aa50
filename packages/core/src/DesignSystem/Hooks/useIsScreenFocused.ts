import { NavigationContext } from '@react-navigation/native'
import { useCallback, useContext, useSyncExternalStore } from 'react'

/** Whether the component's screen is in front. True outside screens. */
export function useIsScreenFocused(): boolean {
  const navigation = useContext(NavigationContext)
  const watch = useCallback(
    (onChange: () => void) => {
      const stops = [navigation?.addListener('focus', onChange), navigation?.addListener('blur', onChange)]
      return () => {
        for (const stop of stops) stop?.()
      }
    },
    [navigation],
  )
  const getSnapshot = () => navigation?.isFocused() ?? true
  return useSyncExternalStore(watch, getSnapshot, getSnapshot)
}
