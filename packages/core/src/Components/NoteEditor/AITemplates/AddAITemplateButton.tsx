import { TouchableOpacity } from '@core/DesignSystem/Buttons/TouchableOpacity/TouchableOpacity'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStylesArgs } from '@core/DesignSystem/Themes/useStylesArgs'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { StyleSheet } from 'react-native'
import { CHIP_HEIGHT } from './constants'

type Props = { onPress: () => void; isSelected?: boolean }

/** The chip after the templates that creates a new one. */
export function AddAITemplateButton({ onPress, isSelected = false }: Props) {
  const styles = useStylesArgs(createStyles, [isSelected])
  return (
    <TouchableOpacity
      accessibilityLabel="template_item"
      aria-label={CoreI18n.t('Common_Add')}
      aria-selected={isSelected}
      isDisabled={isSelected}
      onPress={onPress}
      style={styles.chip}
    >
      <Text style={styles.title}>{`+ ${CoreI18n.t('Common_Add')}`}</Text>
    </TouchableOpacity>
  )
}

const createStyles =
  (isSelected: boolean) =>
  ({ colors, fonts }: StyleContext) =>
    StyleSheet.create({
      chip: {
        height: CHIP_HEIGHT,
        justifyContent: 'center',
        paddingHorizontal: Spacing.Three,
        borderRadius: Radius.S,
        backgroundColor: isSelected ? colors.system.primary : colors.system.onSurfaceVariant,
      },
      title: { ...fonts.paragraph.medium, color: isSelected ? colors.system.onPrimary : colors.text.primary },
    })
