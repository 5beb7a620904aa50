import { useEffect, useRef } from 'react'
import { useIsInternetConnected } from './useIsInternetConnected'

/** Calls back when the connection is lost or returns, but not for the initial state. */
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
