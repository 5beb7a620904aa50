import { TouchableOpacity } from '@core/DesignSystem/Buttons/TouchableOpacity/TouchableOpacity'
import { Text } from '@core/DesignSystem/Text/Text'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import type { ReactNode } from 'react'
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native'
import { createStyles } from './createStyles'

type Props = {
  label: ReactNode
  isSelected: boolean
  buttonStyle?: StyleProp<ViewStyle>
  labelStyle?: StyleProp<TextStyle>
  onChange: () => void
  accessibilityLabel?: string
  withoutHapticFeedback?: boolean
}

export function RadioButton(props: Props) {
  const { label, isSelected, withoutHapticFeedback = false } = props
  const styles = useStyles(createStyles)
  return (
    <TouchableOpacity
      accessibilityLabel={props.accessibilityLabel}
      role="radio"
      aria-checked={isSelected}
      activeOpacity={1}
      hapticFeedbackType={withoutHapticFeedback ? undefined : 'selection'}
      style={[styles.button, props.buttonStyle]}
      onPress={props.onChange}
    >
      <View style={[styles.mark, isSelected && styles.markSelected]}>
        {isSelected && <View style={styles.dot} />}
      </View>
      <View style={styles.label}>
        {typeof label === 'string' ? <Text style={[styles.text, props.labelStyle]}>{label}</Text> : label}
      </View>
    </TouchableOpacity>
  )
}
