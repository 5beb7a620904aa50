import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { Text } from '../../Text/Text'
import type { StyleContext } from '../../Themes/StyleContext'
import { useStylesArgs } from '../../Themes/useStylesArgs'
import { Radius } from '../../Tokens/Radius'
import { PressableOpacity } from '../PressableOpacity/PressableOpacity'

type Props = {
  value: string | number
  isSelected?: boolean
  isDisabled?: boolean
  onPress?: () => void
  style?: StyleProp<ViewStyle>
}

/** The button of a page number. */
export function SquareCellButton({ value, isSelected = false, isDisabled = false, onPress, style }: Props) {
  const styles = useStylesArgs(createStyles, [isSelected, isDisabled])
  return (
    <PressableOpacity
      accessibilityLabel="cell"
      aria-current={isSelected ? 'page' : undefined}
      isDisabled={isDisabled}
      onPress={onPress}
      style={[styles.cell, style]}
      contentStyle={styles.content}
      hoveredStyle={styles.hovered}
    >
      <Text style={styles.value}>{value}</Text>
    </PressableOpacity>
  )
}

const SIDE = 45

const createStyles =
  (isSelected: boolean, isDisabled: boolean) =>
  ({ colors, fonts }: StyleContext) => {
    const background = isSelected ? colors.system.onSurfaceVariant : colors.system.surface
    return StyleSheet.create({
      cell: {
        width: SIDE,
        height: SIDE,
        borderRadius: Radius.S,
        borderWidth: 1,
        borderColor: isDisabled ? colors.system.transparent : colors.elements.outline,
        backgroundColor: isDisabled ? colors.system.transparent : background,
        overflow: 'hidden',
      },
      content: { flex: 1, alignItems: 'center', justifyContent: 'center' },
      hovered: { backgroundColor: colors.system.onSurfaceHovered },
      value: { ...fonts.heading.h4, color: colors.text.primary },
    })
  }
