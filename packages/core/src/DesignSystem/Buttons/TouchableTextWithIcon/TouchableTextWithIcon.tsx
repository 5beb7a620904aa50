import type { ReactElement } from 'react'
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native'
import { Text } from '../../Text/Text'
import { TouchableOpacity, type TouchableOpacityProps } from '../TouchableOpacity/TouchableOpacity'

type Props = Pick<TouchableOpacityProps, 'onPress' | 'style' | 'hitSlop' | 'accessibilityLabel'> & {
  text: string
  textStyle?: StyleProp<TextStyle>
  /** Shown after the text. */
  icon: ReactElement
}

export function TouchableTextWithIcon({ text, textStyle, icon, style, ...props }: Props) {
  return (
    <TouchableOpacity isPressInScaleEnabled {...props} style={[style, styles.row]}>
      <Text style={textStyle}>{text}</Text>
      {icon}
    </TouchableOpacity>
  )
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center' } })
