import { TouchableIcon } from '@core/DesignSystem/Buttons/TouchableIcon/TouchableIcon'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import type { ComponentProps } from 'react'

const HIT_SLOP = Spacing.Three / 2

export function NavigationBarTouchableIcon({ style, ...props }: ComponentProps<typeof TouchableIcon>) {
  return <TouchableIcon hitSlop={HIT_SLOP} {...props} style={[{ paddingVertical: Spacing.Three }, style]} />
}
