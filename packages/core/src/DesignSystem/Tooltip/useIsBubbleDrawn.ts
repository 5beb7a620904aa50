import { useReducedMotion } from '@core/Platform/ReducedMotion'
import { useEffect, useRef, useState } from 'react'
import { Animated } from 'react-native'
import { SHOULD_USE_NATIVE_DRIVER } from '../Tokens/Layout'
import { TOOLTIP_ANIMATION_DURATION } from './constants'

export type TooltipAnimation = ReturnType<typeof useAnimatedTooltip>

/** Keeps the bubble drawn until it has faded out. */
export function useAnimatedTooltip(isRequested: boolean) {
  const [isVisible, setIsVisible] = useState(isRequested)
  const [progress] = useState(() => new Animated.Value(0))
  const isMotionReduced = useReducedMotion()
  const request = useRef(isRequested)
  request.current = isRequested

  useEffect(() => {
    if (isRequested) setIsVisible(true)
    else if (!isVisible) return

    Animated.timing(progress, {
      toValue: isRequested ? 1 : 0,
      duration: TOOLTIP_ANIMATION_DURATION,
      useNativeDriver: SHOULD_USE_NATIVE_DRIVER,
    }).start(() => {
      if (!request.current) setIsVisible(false)
    })
  }, [isRequested, isVisible, progress])

  const scale = isMotionReduced ? 1 : progress.interpolate({ inputRange: [0, 1], outputRange: [0.85, 1] })
  return { isVisible, scale, opacity: progress }
}
