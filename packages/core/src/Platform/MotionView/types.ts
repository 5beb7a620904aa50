import type { ComponentProps, FC, Ref } from 'react'
import type { View, ViewProps } from 'react-native'
import type Animated from 'react-native-reanimated'

/** May contain CSS transitions and animations. */
export type MotionStyle = ComponentProps<typeof Animated.View>['style']

/** A view that is animated by its style alone. */
export type MotionView = FC<Omit<ViewProps, 'style'> & { ref?: Ref<View>; style?: MotionStyle }>
