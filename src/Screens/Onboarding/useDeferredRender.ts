import { IS_ANDROID } from '@core/Platform/Flags'
import { useEffect, useState } from 'react'
import { useOnboardingV4Navigation } from './useOnboardingV4Navigation'

/** False on Android while the screen opens, since starting an animation would make it stutter. */
export function useDeferredRender(): boolean {
  const { addListener } = useOnboardingV4Navigation()
  const [isReady, setIsReady] = useState(!IS_ANDROID)
  useEffect(
    () => (isReady ? undefined : addListener('transitionEnd', () => setIsReady(true))),
    [isReady, addListener],
  )
  return isReady
}
