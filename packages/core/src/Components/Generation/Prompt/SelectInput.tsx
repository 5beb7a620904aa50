import { TouchableOpacity } from '@core/DesignSystem/Buttons/TouchableOpacity/TouchableOpacity'
import { ArrowIcon } from '@core/DesignSystem/Icons/ControlGlyphs'
import { TextInput } from '@core/DesignSystem/TextInput/TextInput'
import { StyleSheet, View } from 'react-native'

type Props = { title: string; value: string; accessibilityLabel: string; onPress: () => void }

/** A field that opens a list of options. */
export function SelectInput({ title, value, accessibilityLabel, onPress }: Props) {
  return (
    <TouchableOpacity
      role="button"
      accessibilityLabel={accessibilityLabel}
      aria-label={`${title}: ${value}`}
      onPress={onPress}
      style={styles.container}
    >
      <View pointerEvents="none" aria-hidden>
        <TextInput
          title={title}
          value={value}
          editable={false}
          tabIndex={-1}
          rightView={<ArrowIcon direction="down" colorToken="system.onSurface" />}
        />
      </View>
    </TouchableOpacity>
  )
}

const styles = StyleSheet.create({ container: { flex: 1 } })
