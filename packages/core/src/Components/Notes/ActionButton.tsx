import type { PlainActionItem } from '@core/Components/Common/ActionsPopup/types'
import { TouchableOpacity } from '@core/DesignSystem/Buttons/TouchableOpacity/TouchableOpacity'
import { ValidatedIcon } from '@core/DesignSystem/Icons/ValidatedIcon'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStylesArgs } from '@core/DesignSystem/Themes/useStylesArgs'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { StyleSheet } from 'react-native'

/** An action as an icon with its name below. */
export function ActionButton({ item }: { item: PlainActionItem }) {
  const isDisabled = item.isDisabled ?? false
  const styles = useStylesArgs(createActionStyles, [item.type === 'destructive', isDisabled])
  return (
    <TouchableOpacity
      accessibilityLabel={item.accessibilityLabel}
      isDisabled={isDisabled}
      style={styles.action}
      onPress={item.onPress}
    >
      <ValidatedIcon icon={item.icon} tintColor={styles.title.color} size={20} />
      <Text style={styles.title} numberOfLines={1}>
        {item.title}
      </Text>
    </TouchableOpacity>
  )
}

const createActionStyles =
  (isDestructive: boolean, isDisabled: boolean) =>
  ({ colors, fonts }: StyleContext) =>
    StyleSheet.create({
      action: {
        alignItems: 'center',
        gap: Spacing.One,
        minWidth: 72,
        padding: Spacing.Two,
        opacity: isDisabled ? 0.4 : 1,
      },
      title: {
        ...fonts.caption.medium,
        color: isDestructive ? colors.system.error : colors.text.primary,
      },
    })
