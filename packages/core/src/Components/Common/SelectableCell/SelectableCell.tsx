import { TouchableOpacity } from '@core/DesignSystem/Buttons/TouchableOpacity/TouchableOpacity'
import { DoneIcon } from '@core/DesignSystem/Icons/ControlGlyphs'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStylesArgs } from '@core/DesignSystem/Themes/useStylesArgs'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'

const createStyles =
  (isSelected: boolean) =>
  ({ colors, fonts }: StyleContext) =>
    StyleSheet.create({
      cell: {
        flexDirection: 'row',
        alignItems: 'center',
        justifyContent: 'space-between',
        // Grows with large text sizes.
        minHeight: 56,
        paddingHorizontal: Spacing.Four,
        paddingVertical: Spacing.Two,
        borderWidth: 2,
        borderRadius: Radius.M,
        borderColor: isSelected ? colors.system.primary : colors.elements.outline,
        backgroundColor: isSelected ? colors.system.backgroundPrimaryLight : colors.system.surface,
      },
      texts: { flexShrink: 1 },
      title: { ...fonts.button.medium, color: colors.text.primary },
      description: { ...fonts.caption.small, color: colors.text.secondary },
      check: {
        width: 24,
        height: 24,
        alignItems: 'center',
        justifyContent: 'center',
        borderRadius: Radius.S,
        backgroundColor: colors.system.primary,
      },
    })

type Props<Value> = {
  title: string
  description?: string
  value: Value
  type?: 'single_select' | 'multi_select'
  isSelected: boolean
  onPress: (value: Value) => void
  style?: StyleProp<ViewStyle>
  testID?: string
}

export function SelectableCell<Value>(props: Props<Value>) {
  const { type = 'single_select', isSelected } = props
  const styles = useStylesArgs(createStyles, [isSelected])
  return (
    <TouchableOpacity
      accessibilityLabel="selectable_cell"
      testID={props.testID}
      role={type === 'single_select' ? 'radio' : 'checkbox'}
      aria-checked={isSelected}
      style={[styles.cell, props.style]}
      onPress={() => props.onPress(props.value)}
    >
      <View style={styles.texts}>
        <Text style={styles.title}>{props.title}</Text>
        {!!props.description && <Text style={styles.description}>{props.description}</Text>}
      </View>
      {isSelected &&
        (type === 'single_select' ? (
          <View style={styles.check}>
            <DoneIcon size={16} colorToken="system.onPrimary" />
          </View>
        ) : (
          <DoneIcon size={24} colorToken="system.primary" />
        ))}
    </TouchableOpacity>
  )
}
