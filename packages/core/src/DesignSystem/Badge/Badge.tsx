import { IS_WEB } from '@core/Platform/Flags'
import type { ReactNode } from 'react'
import { type ColorValue, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { TouchableOpacity } from '../Buttons/TouchableOpacity/TouchableOpacity'
import { ActivityIndicator } from '../Loaders/ActivityIndicator'
import { Text } from '../Text/Text'
import type { StyleContext } from '../Themes/StyleContext'
import { useStylesArgs } from '../Themes/useStylesArgs'
import { Radius } from '../Tokens/Radius'
import { Spacing } from '../Tokens/Spacing'
import type { ThemeColors } from '../Tokens/ThemeColors/ThemeColors'

type BadgeType = 'primary' | 'secondary'

function getLook(type: BadgeType, isActive: boolean, { system, colors, constants }: ThemeColors) {
  if (type === 'primary') {
    return { background: system.backgroundPrimaryLight, border: system.primary, label: system.primary }
  }
  return {
    background: isActive ? colors.orange : colors.orangeLight,
    border: colors.orange,
    label: isActive ? constants.white : colors.orange,
  }
}

const createStyles =
  (type: BadgeType, isActive: boolean) =>
  ({ colors, fonts }: StyleContext) => {
    const look = getLook(type, isActive, colors)
    return StyleSheet.create({
      badge: {
        flexDirection: 'row',
        alignItems: 'center',
        alignSelf: IS_WEB ? 'flex-start' : 'center',
        gap: Spacing.Two,
        paddingHorizontal: Spacing.Two,
        paddingVertical: Spacing.One,
        borderRadius: Radius.Full,
        borderWidth: 1,
        backgroundColor: look.background,
        borderColor: look.border,
      },
      label: { ...fonts.caption.medium, color: look.label, flexShrink: 1 },
    })
  }

type Props = {
  label: string
  icon?: ReactNode
  type?: BadgeType
  /** Fills the badge with its colour. Only "secondary" badges use it. */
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
