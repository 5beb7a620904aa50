import { View } from 'react-native'

/** Where a component must be given but nothing is to be drawn. */
export function Empty() {
  return <View />
}
