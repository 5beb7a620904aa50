import { Header, type StackHeaderProps } from '@react-navigation/stack'
import { View } from 'react-native'

/** The navigator's own header, as a landmark: screen readers jump from one to the next. */
export const renderHeader = (props: StackHeaderProps) => (
  <View role="banner" pointerEvents="box-none">
    <Header {...props} />
  </View>
)
