import { DoneIcon } from '@core/DesignSystem/Icons/ControlGlyphs'
import { useTheme } from '@core/DesignSystem/Themes/useTheme'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { StyleSheet, View } from 'react-native'

/** Shows whether its row is selected. The row handles the press. */
export function Checkbox({ isChecked }: { isChecked: boolean }) {
  const { system, elements } = useTheme().colors
  return (
    <View
      style={[
        styles.box,
        { borderColor: elements.outline },
        isChecked && { borderColor: system.primary, backgroundColor: system.primary },
      ]}
    >
      {isChecked && <DoneIcon size={16} colorToken="system.onPrimary" />}
    </View>
  )
}

const styles = StyleSheet.create({
  box: {
    width: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: Radius.XS,
  },
})
