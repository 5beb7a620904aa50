import { TouchableOpacity } from '@core/DesignSystem/Buttons/TouchableOpacity/TouchableOpacity'
import { Text } from '@core/DesignSystem/Text/Text'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import type { ReactNode } from 'react'
import type { ColorValue, StyleProp, ViewStyle } from 'react-native'
import { createStyles } from './createStyles'

type Props = {
  title?: string
  /** Shown after the title. */
  children?: ReactNode
  color?: ColorValue
  onPress?: () => void
  position?: 'left' | 'right'
  accessibilityLabel?: string
  isDisabled?: boolean
  style?: StyleProp<ViewStyle>
}

export function NavigationBarButton(props: Props) {
  const { title, position, isDisabled = false } = props
  const styles = useStyles(createStyles)
  return (
    <TouchableOpacity
      accessibilityLabel={props.accessibilityLabel}
      isDisabled={isDisabled}
      isPressInScaleEnabled
      hitSlop={20}
      style={[
        position === 'left' && styles.leftButton,
        position === 'right' && styles.rightButton,
        isDisabled && styles.disabled,
        props.style,
      ]}
      onPress={props.onPress}
    >
      {!!title && (
        <Text
          numberOfLines={1}
          adjustsFontSizeToFit
          style={[styles.buttonTitle, props.color !== undefined && { color: props.color }]}
        >
          {title}
        </Text>
      )}
      {props.children}
    </TouchableOpacity>
  )
}
