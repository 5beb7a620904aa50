import { useEffect, useState } from 'react'
import { ConfettiView } from './ConfettiView'

/** The confetti of the whole app. It stands once, above everything. */
export function StaticConfettiView() {
  const [isVisible, setIsVisible] = useState(false)

  useEffect(() => {
    StaticConfettiView.animate = () => setIsVisible(true)
    return () => {
      StaticConfettiView.animate = undefined
    }
  }, [])

  return <ConfettiView isVisible={isVisible} onAnimationFinish={() => setIsVisible(false)} />
}

/** Exists while the host is mounted. */
StaticConfettiView.animate = undefined as (() => void) | undefined
