import { IS_ANDROID } from '@core/Platform/Flags'
import { useEffect, useState } from 'react'
import { useOnboardingV4Navigation } from './useOnboardingV4Navigation'

/** False while the screen slides in on Android, where a drawing that starts in the meantime makes it jerk. */
export function useDeferredRender(): boolean {
  const { addListener } = useOnboardingV4Navigation()
  const [isReady, setIsReady] = useState(!IS_ANDROID)
  useEffect(
    () => (isReady ? undefined : addListener('transitionEnd', () => setIsReady(true))),
    [isReady, addListener],
  )
  return isReady
}
