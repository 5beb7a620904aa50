import { DEFAULT_ICON_SIZE } from '@core/DesignSystem/Icons/constants'
import type { IconComponent } from '@core/DesignSystem/Icons/makeIcon'
import { SHOULD_USE_NATIVE_DRIVER as useNativeDriver } from '@core/DesignSystem/Tokens/Layout'
import { useReducedMotion } from '@core/Platform/ReducedMotion'
import { type Ref, useImperativeHandle, useState } from 'react'
import { Animated, type ColorValue } from 'react-native'

export type TabIconHandle = { play: () => void }

type Props = { ref: Ref<TabIconHandle>; Icon: IconComponent; color: ColorValue }

/** Jumps a little when it is played. */
export function TabIcon({ ref, Icon, color }: Props) {
  const [scale] = useState(() => new Animated.Value(1))
  const isMotionReduced = useReducedMotion()
  useImperativeHandle(ref, () => ({
    play() {
      if (isMotionReduced) return
      Animated.sequence([
        Animated.timing(scale, { toValue: 0.8, duration: 90, useNativeDriver }),
        Animated.spring(scale, { toValue: 1, damping: 6, stiffness: 220, useNativeDriver }),
      ]).start()
    },
  }))

  return (
    <Animated.View style={{ transform: [{ scale }] }}>
      <Icon size={DEFAULT_ICON_SIZE} color={color} />
    </Animated.View>
  )
}
