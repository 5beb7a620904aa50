import type { ReactNode } from 'react'
import type { ColorValue, StyleProp, ViewStyle } from 'react-native'
import { TouchableOpacity } from '../Buttons/TouchableOpacity/TouchableOpacity'
import { ActivityIndicator } from '../Loaders/ActivityIndicator'
import { Text } from '../Text/Text'
import { useStylesArgs } from '../Themes/useStylesArgs'
import { type BadgeType, createStyles } from './createStyles'

type Props = {
  label: string
  icon?: ReactNode
  type?: BadgeType
  /** Fills the badge with its colour; only "secondary" badges show it. */
  isActive?: boolean
  isLoading?: boolean
  activityIndicatorColor?: ColorValue
  onPress?: () => void
  containerStyle?: StyleProp<ViewStyle>
}

export function Badge(props: Props) {
  const { type = 'secondary', isActive = false } = props
  const styles = useStylesArgs(createStyles, [type, isActive])
  return (
    <TouchableOpacity
      accessibilityLabel="badge"
      onPress={props.onPress}
      isDisabled={!props.onPress}
      style={[styles.badge, props.containerStyle]}
    >
      {props.isLoading && (
        <ActivityIndicator
          size="small"
          withNoPaddings
          activityIndicatorColor={props.activityIndicatorColor}
        />
      )}
      {props.icon}
      <Text style={styles.label}>{props.label}</Text>
    </TouchableOpacity>
  )
}
