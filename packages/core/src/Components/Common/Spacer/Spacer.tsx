import { type StyleProp, View, type ViewStyle } from 'react-native'

/** Fills the remaining space of its parent. */
export function Spacer({ style }: { style?: StyleProp<ViewStyle> }) {
  return <View style={[{ flex: 1 }, style]} />
}
