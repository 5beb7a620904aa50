import { Header, type StackHeaderProps } from '@react-navigation/stack'
import { View } from 'react-native'

/** The navigator's header as a landmark, to which screen readers can jump. */
export const renderHeader = (props: StackHeaderProps) => (
  <View role="banner" pointerEvents="box-none">
    <Header {...props} />
  </View>
)
