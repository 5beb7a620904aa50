import type { ReactNode, Ref } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'

type Props = {
  ref?: Ref<View>
  children?: ReactNode
  style?: StyleProp<ViewStyle>
  pointerEvents?: 'auto' | 'none' | 'box-none' | 'box-only'
  onHoverIn?: () => void
  onHoverOut?: () => void
  onPointerDown?: () => void
}

/** The anchor of a popover or tooltip: wraps a control, or is empty at a point. */
export function Anchor({ onHoverIn, onHoverOut, ...props }: Props) {
  return <View collapsable={false} onPointerEnter={onHoverIn} onPointerLeave={onHoverOut} {...props} />
}
