import { useMount } from '@core/DesignSystem/Hooks/useMount'
import { useReducedMotion } from '@core/Platform/ReducedMotion'
import { useState } from 'react'
import { useOnboardingV4Store } from './useOnboardingV4Store'

/** Whether the mounting step animates its entrance. */
export function useOnboardingV4ShouldAnimate(): boolean {
  const isMotionReduced = useReducedMotion()
  const [isForward] = useState(() => useOnboardingV4Store.getState().navDirection === 'forward')
  useMount(() => {
    if (!isForward) useOnboardingV4Store.getState().setNavDirection('forward')
  })
  return isForward && !isMotionReduced
}
