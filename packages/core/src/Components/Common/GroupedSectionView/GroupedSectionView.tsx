import { Text } from '@core/DesignSystem/Text/Text'
import { useStylesArgs } from '@core/DesignSystem/Themes/useStylesArgs'
import { IS_WEB } from '@core/Platform/Flags'
import type { ReactNode } from 'react'
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native'
import { createStyles, type SectionBackgroundType } from './createStyles'

type Props = {
  children?: ReactNode
  title?: string
  titleStyle?: StyleProp<TextStyle>
  style?: StyleProp<ViewStyle>
  /** A section of a single row. */
  isSingle?: boolean
  /** The last section has no space under it. */
  isLast?: boolean
  backgroundType?: SectionBackgroundType
  /** For sections that lie on a surface in the browser and on the screen's background elsewhere. */
  isWebRaised?: boolean
}

/** The card around a group of rows. */
export function GroupedSectionView(props: Props) {
  const { title, isSingle = false, isLast = false, backgroundType = 'surface' } = props
  const raisedType = IS_WEB ? 'surface2' : 'surface'
  const styles = useStylesArgs(createStyles, [
    props.isWebRaised ? raisedType : backgroundType,
    isSingle,
    isLast,
  ])
  return (
    <View style={[styles.card, props.style]}>
      {!!title && <Text style={[styles.title, props.titleStyle]}>{title}</Text>}
      {props.children}
    </View>
  )
}
