import type { Text } from '@core/DesignSystem/Text/Text'
import type { Gradient } from '@core/DesignSystem/Tokens/ThemeColors/ThemeColors'
import type { ComponentProps, FC } from 'react'

/** A text whose letters are filled with a gradient, from bottom to top. */
export type GradientText = FC<ComponentProps<typeof Text> & { colors: Gradient }>
