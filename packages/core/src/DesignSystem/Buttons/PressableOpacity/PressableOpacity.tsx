import { useState } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { Spacing } from '../../Tokens/Spacing'
import { TouchableOpacity, type TouchableOpacityProps } from '../TouchableOpacity/TouchableOpacity'

type Props = Omit<TouchableOpacityProps, 'backdrop' | 'containerStyle'> & {
  /** Of the box of the content, inside the one that `style` places. */
  contentStyle?: StyleProp<ViewStyle>
  /** Of the content while a pointer is over it. */
  hoveredStyle?: StyleProp<ViewStyle>
}

/** Cells reach to the edges of their list, which would cut off a ring around them. */
const INNER_FOCUS_RING = { outlineOffset: -Spacing.Half }

/** A pressable area, such as a cell, that can light up under a pointer. */
export function PressableOpacity(props: Props) {
  const { contentStyle, hoveredStyle, onHoverIn, onHoverOut, children, ...rest } = props
  const [isHovered, setIsHovered] = useState(false)
  return (
    <TouchableOpacity
      // A large area that fades under the pointer would flicker as the pointer crosses a list.
      hoveredOpacity={1}
      containerStyle={INNER_FOCUS_RING}
      {...rest}
      onHoverIn={() => {
        setIsHovered(true)
        onHoverIn?.()
      }}
      onHoverOut={() => {
        setIsHovered(false)
        onHoverOut?.()
      }}
    >
      <View style={[contentStyle, isHovered && !rest.isDisabled && hoveredStyle]}>{children}</View>
    </TouchableOpacity>
  )
}
