import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import type { ReactNode } from 'react'
import { type StyleProp, View, type ViewProps, type ViewStyle } from 'react-native'
import { createStyles } from './createStyles'
import { RadioButton } from './RadioButton'

type Props = {
  options: ReactNode[]
  selectedIndex?: number
  /** Also called for a press on the selected option. */
  onChange: (index: number) => void
  buttonStyle?: StyleProp<ViewStyle>
  containerOptions?: ViewProps
  withoutHapticFeedback?: boolean
}

export function RadioGroup(props: Props) {
  const styles = useStyles(createStyles)
  return (
    <View role="radiogroup" {...props.containerOptions}>
      {props.options.map((option, index) => (
        <RadioButton
          // biome-ignore lint/suspicious/noArrayIndexKey: an option is known by its position.
          key={index}
          label={option}
          accessibilityLabel="radio_button"
          isSelected={index === props.selectedIndex}
          buttonStyle={[styles.inGroup, props.buttonStyle]}
          withoutHapticFeedback={props.withoutHapticFeedback}
          onChange={() => props.onChange(index)}
        />
      ))}
    </View>
  )
}
