import { MotionView } from '@core/Platform/MotionView'
import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { useOnboardingV4ShouldAnimate } from '../Answers/useOnboardingV4ShouldAnimate'
import type { Motion } from '../Art/motions'

type Props = {
  children?: ReactNode
  /** The direction that it slides in from, over a short distance. */
  from: 'above' | 'below'
  /** Milliseconds. */
  duration: number
  delay?: number
  style?: StyleProp<ViewStyle>
}

const DISTANCE = 25

const slideIn = (distance: number, duration: number, delay: number): Motion => ({
  animationName: {
    from: { opacity: 0, transform: [{ translateY: distance }] },
    to: { opacity: 1, transform: [{ translateY: 0 }] },
  },
  animationDuration: duration,
  animationDelay: delay,
  animationTimingFunction: 'ease-out',
  animationFillMode: 'both',
})

/** Fades in its content when the user goes forward to its step. */
export function OnboardingV4Entrance({ children, from, duration, delay = 0, style }: Props) {
  const shouldAnimate = useOnboardingV4ShouldAnimate()
  const motion = slideIn(from === 'above' ? -DISTANCE : DISTANCE, duration, delay)
  return <MotionView style={[style, shouldAnimate && motion]}>{children}</MotionView>
}
