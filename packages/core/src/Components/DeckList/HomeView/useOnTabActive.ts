import { useLatestCallback } from '@core/DesignSystem/Hooks/useLatestCallback'
import { IS_WEB } from '@core/Platform/Flags'
import { useEffect, useRef, useSyncExternalStore } from 'react'

function watchVisibility(onChange: () => void) {
  if (!IS_WEB) return () => {}
  document.addEventListener('visibilitychange', onChange)
  return () => document.removeEventListener('visibilitychange', onChange)
}
const checkIsVisible = () => IS_WEB && document.visibilityState === 'visible'

/** Whether the app's browser tab is the one in front. Phones have other means: there it is always false. */
export const useTabActive = (): boolean =>
  useSyncExternalStore(watchVisibility, checkIsVisible, checkIsVisible)

/** Tells for how many seconds the browser tab was away each time it comes back. */
export function useOnTabActive(callback: (inactiveSeconds: number) => void) {
  const isActive = useTabActive()
  const inactiveSince = useRef(Date.now())
  const report = useLatestCallback(callback)

  useEffect(() => {
    if (isActive) report((Date.now() - inactiveSince.current) / 1000)
    else inactiveSince.current = Date.now()
  }, [isActive, report])
}
