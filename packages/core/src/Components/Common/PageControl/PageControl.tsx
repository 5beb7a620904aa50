import { type StyleProp, View, type ViewStyle } from 'react-native'
import type { SharedValue } from 'react-native-reanimated'
import { PageControlItem } from './PageControlItem'

export type PageControlType = 'gray' | 'white'

type Props = {
  /** The number of dots. */
  pages: number
  /** White dots are for dark backdrops. */
  type?: PageControlType
  style?: StyleProp<ViewStyle>
  currentPage?: number
  /** The fractional position of a pager, for dots that follow its animation. */
  animatedProgressValue?: SharedValue<number>
}

export function PageControl({ pages, type = 'gray', style, currentPage, animatedProgressValue }: Props) {
  return (
    <View style={[{ flexDirection: 'row' }, style]}>
      {Array.from({ length: pages }, (_, index) => (
        <PageControlItem
          // biome-ignore lint/suspicious/noArrayIndexKey: the dots have nothing else to tell them apart.
          key={index}
          index={index}
          pages={pages}
          type={type}
          position={currentPage ?? animatedProgressValue}
        />
      ))}
    </View>
  )
}
