import { TouchableOpacity } from '@core/DesignSystem/Buttons/TouchableOpacity/TouchableOpacity'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'

type Props = {
  values: readonly string[]
  selectedIndex: number
  onChange: (index: number) => void
  style?: StyleProp<ViewStyle>
}

/** A choice between a few views of the same content. */
export function SegmentedControl({ values, selectedIndex, onChange, style }: Props) {
  const styles = useStyles(createStyles)
  return (
    <View role="tablist" style={[styles.bar, style]}>
      {values.map((value, index) => (
        <TouchableOpacity
          key={value}
          role="tab"
          aria-selected={index === selectedIndex}
          accessibilityLabel={`segment_${index}`}
          aria-label={value}
          hapticFeedbackType="selection"
          containerStyle={styles.place}
          style={[styles.segment, index === selectedIndex && styles.selected]}
          onPress={() => onChange(index)}
        >
          <Text numberOfLines={1} style={[styles.text, index === selectedIndex && styles.selectedText]}>
            {value}
          </Text>
        </TouchableOpacity>
      ))}
    </View>
  )
}

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    bar: {
      flexDirection: 'row',
      height: 44,
      padding: Spacing.One,
      borderRadius: Radius.M,
      backgroundColor: colors.surface.surface2,
    },
    place: { flex: 1 },
    segment: {
      flex: 1,
      alignItems: 'center',
      justifyContent: 'center',
      paddingHorizontal: Spacing.Two,
      borderRadius: Radius.S,
    },
    selected: { backgroundColor: colors.system.surface },
    text: { ...fonts.button.small, color: colors.text.secondary },
    selectedText: { color: colors.text.primary },
  })
