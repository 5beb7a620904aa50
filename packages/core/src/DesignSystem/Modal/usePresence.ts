import { useEffect, useState } from 'react'
import { useLatestCallback } from '../Hooks/useLatestCallback'

type Options = { isVisible: boolean; inTiming?: number; outTiming: number; onShown?: () => void }

/** Keeps something mounted until its closing animation has ended. */
export function usePresence({ isVisible, inTiming = 0, outTiming, onShown }: Options): boolean {
  const [isPresent, setIsPresent] = useState(isVisible)
  if (isVisible && !isPresent) setIsPresent(true)
  const reportShown = useLatestCallback(onShown)

  useEffect(() => {
    const finish = isVisible ? reportShown : () => setIsPresent(false)
    const timer = setTimeout(finish, isVisible ? inTiming : outTiming)
    return () => clearTimeout(timer)
  }, [isVisible, inTiming, outTiming, reportShown])

  return isPresent
}
