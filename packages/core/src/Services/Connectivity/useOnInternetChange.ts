import { useEffect, useRef } from 'react'
import { useIsInternetConnected } from './useIsInternetConnected'

/** Calls back when the connection goes or returns, never for the state at the start. */
export function useOnInternetChange(callback: (isConnected: boolean) => void) {
  const isConnected = useIsInternetConnected()
  const previous = useRef(isConnected)
  const latestCallback = useRef(callback)
  latestCallback.current = callback

  useEffect(() => {
    if (previous.current === isConnected) return
    previous.current = isConnected
    latestCallback.current(isConnected)
  }, [isConnected])
}
