import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import Animated, { Easing, FadeInDown, FadeInUp } from 'react-native-reanimated'
import { useOnboardingV4ShouldAnimate } from '../Answers/useOnboardingV4ShouldAnimate'

type Props = {
  children?: ReactNode
  /** Where it slides in from, over a short way. */
  from: 'above' | 'below'
  /** Milliseconds. */
  duration: number
  delay?: number
  /** Swings into place instead of gliding; the smaller, the more. */
  damping?: number
  style?: StyleProp<ViewStyle>
}

/** Cubic and out, written so that browsers understand it. They have no springs and use it for all. */
const EASE_OUT = Easing.bezier(0.33, 1, 0.68, 1)

/** Fades its content in when the step comes up on the way forward. */
export function OnboardingV4Entrance({ children, from, duration, delay = 0, damping, style }: Props) {
  const shouldAnimate = useOnboardingV4ShouldAnimate()
  const timing = (from === 'above' ? FadeInUp : FadeInDown).duration(duration).delay(delay).easing(EASE_OUT)
  const entering = damping ? timing.springify().damping(damping) : timing
  return (
    <Animated.View entering={shouldAnimate ? entering : undefined} style={style}>
      {children}
    </Animated.View>
  )
}
