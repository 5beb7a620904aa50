import { PressableOpacity } from '@core/DesignSystem/Buttons/PressableOpacity/PressableOpacity'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { IS_WEB } from '@core/Platform/Flags'
import { StyleSheet, View } from 'react-native'

const ELEMENTS = Array.from({ length: 10 }, (_, index) => index + 1)

/** From 1 to 10; 0 means no rating yet. */
export function NumberRating({
  value,
  onValueChange,
}: {
  value: number
  onValueChange: (value: number) => void
}) {
  const styles = useStyles(createStyles)
  return (
    <View role="radiogroup" style={styles.row}>
      {ELEMENTS.map(element => (
        <PressableOpacity
          key={element}
          role="radio"
          aria-checked={element === value}
          accessibilityLabel={`${element} stars`}
          aria-label={String(element)}
          style={[styles.cell, element === value && styles.chosenCell]}
          onPress={() => onValueChange(element)}
        >
          <Text style={[styles.number, element === value && styles.chosenNumber]}>{element}</Text>
        </PressableOpacity>
      ))}
    </View>
  )
}

const createStyles = ({ colors, fonts, isPhone, width }: StyleContext) => {
  const isNarrow = isPhone || (IS_WEB && width < 600)
  return StyleSheet.create({
    row: { flexDirection: 'row', width: '100%', gap: isNarrow ? Spacing.One : Spacing.Two },
    cell: {
      flex: 1,
      alignItems: 'center',
      paddingVertical: isNarrow ? Spacing.Four : Spacing.Five,
      borderRadius: isNarrow ? Radius.S : Radius.L,
      backgroundColor: colors.system.backgroundPrimaryLight,
    },
    chosenCell: { backgroundColor: colors.system.primary },
    number: { ...fonts.button.small, color: colors.text.primary },
    chosenNumber: { color: colors.system.onPrimary },
  })
}
