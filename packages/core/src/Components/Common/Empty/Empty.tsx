import { View } from 'react-native'

/** For props that require a component when nothing should be shown. */
export function Empty() {
  return <View />
}
