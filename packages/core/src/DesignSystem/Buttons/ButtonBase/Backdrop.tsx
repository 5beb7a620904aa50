import { StyleSheet, View, type ViewStyle } from 'react-native'
import { useTheme } from '../../Themes/useTheme'

/** An opaque plate in the button's shape, for buttons over moving content. It does not shrink with a press. */
export function Backdrop({ buttonStyle }: { buttonStyle: ViewStyle }) {
  const { system } = useTheme().colors
  const { width, height, borderRadius, top = 0, bottom = 0, left = 0, right = 0 } = buttonStyle
  const { margin, marginTop, marginBottom, marginLeft, marginRight, marginHorizontal, marginVertical } =
    buttonStyle
  return (
    <View
      pointerEvents="none"
      style={[
        styles.plate,
        { backgroundColor: system.surface, width, height, borderRadius, top, bottom, left, right },
        { margin, marginTop, marginBottom, marginLeft, marginRight, marginHorizontal, marginVertical },
      ]}
    />
  )
}

const styles = StyleSheet.create({ plate: { position: 'absolute' } })
