import { StyleSheet } from 'react-native'
import ColorPicker, { BrightnessSlider, Panel3 } from 'reanimated-color-picker'

type Props = { color: string; onColorChange: (color: string) => void }

/** Reports a colour, as "#RRGGBB", when the finger lets go. */
export default function ColorWheel({ color, onColorChange }: Props) {
  return (
    <ColorPicker
      value={color}
      style={styles.picker}
      onCompleteJS={({ hex }) => onColorChange(hex.slice(0, '#RRGGBB'.length))}
    >
      <Panel3 />
      <BrightnessSlider />
    </ColorPicker>
  )
}

const styles = StyleSheet.create({ picker: { flex: 1, justifyContent: 'space-between' } })
