import { useTheme } from '@core/DesignSystem/Themes/useTheme'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { StyleSheet } from 'react-native'
import Animated, { interpolateColor, type SharedValue, useAnimatedStyle } from 'react-native-reanimated'
import { getActivity } from './getActivity'
import type { PageControlType } from './PageControl'

type Props = {
  index: number
  pages: number
  type: PageControlType
  position: number | SharedValue<number> | undefined
}

export function PageControlItem({ index, pages, type, position = 0 }: Props) {
  const { colors } = useTheme()
  const inactive = colors.system.onSurfaceDisabled
  const active = type === 'white' ? colors.constants.white : colors.system.onSurface

  const animatedStyle = useAnimatedStyle(() => {
    const current = typeof position === 'number' ? position : position.value
    return {
      backgroundColor: interpolateColor(getActivity(index, pages, current), [0, 1], [inactive, active]),
    }
  })
  return <Animated.View style={[styles.dot, animatedStyle]} />
}

const styles = StyleSheet.create({
  dot: { width: 15, height: 5, marginHorizontal: Spacing.One, borderRadius: Radius.Full },
})
