import type { StyleProp, ViewStyle } from 'react-native'
import { SlideIn } from '../SlideIn/SlideIn'
import { ActivityIndicator } from './ActivityIndicator'

type Props = { isVisible: boolean; style?: StyleProp<ViewStyle> }

export function SlideInActivityIndicator({ isVisible, style }: Props) {
  return (
    <SlideIn isVisible={isVisible} direction="vertical">
      <ActivityIndicator size="small" containerStyle={style} />
    </SlideIn>
  )
}
