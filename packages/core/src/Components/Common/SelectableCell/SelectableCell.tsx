import { TouchableOpacity } from '@core/DesignSystem/Buttons/TouchableOpacity/TouchableOpacity'
import { DoneIcon } from '@core/DesignSystem/Icons/ControlGlyphs'
import { Text } from '@core/DesignSystem/Text/Text'
import { useStylesArgs } from '@core/DesignSystem/Themes/useStylesArgs'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { createStyles } from './createStyles'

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
