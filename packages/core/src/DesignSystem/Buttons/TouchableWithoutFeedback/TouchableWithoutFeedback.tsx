import { Pressable, type PressableProps } from 'react-native'

/** For areas that take a press without showing it, such as the background of a sheet. */
export function TouchableWithoutFeedback(props: PressableProps) {
  return <Pressable {...props} />
}
