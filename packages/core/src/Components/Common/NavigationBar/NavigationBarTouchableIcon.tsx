import { TouchableIcon } from '@core/DesignSystem/Buttons/TouchableIcon/TouchableIcon'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import type { ComponentProps } from 'react'

const ROOM = Spacing.Three / 2
const HIT_SLOP = { top: ROOM, bottom: ROOM }

/** The room at the sides belongs to the button itself, or its focus ring in browsers would be a narrow slot. */
const SHAPE = {
  paddingVertical: Spacing.Three,
  paddingHorizontal: ROOM,
  marginHorizontal: -ROOM,
  borderRadius: Radius.S,
  outlineOffset: -Spacing.Half,
}

export function NavigationBarTouchableIcon({ style, ...props }: ComponentProps<typeof TouchableIcon>) {
  return <TouchableIcon hitSlop={HIT_SLOP} {...props} style={[SHAPE, style]} />
}
