import { type StyleProp, View, type ViewStyle } from 'react-native'

/** Takes the space that its parent has left. */
export function Spacer({ style }: { style?: StyleProp<ViewStyle> }) {
  return <View style={[{ flex: 1 }, style]} />
}
