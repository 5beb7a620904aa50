import { Pressable, type PressableProps } from 'react-native'

/** For areas without a pressed state, such as the background of a sheet. */
export function TouchableWithoutFeedback(props: PressableProps) {
  return <Pressable {...props} />
}
