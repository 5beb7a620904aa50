import { type StyleProp, View, type ViewStyle } from 'react-native'
import { useStyles } from '../Themes/useStyles'
import { createStyles } from './createStyles'

type Props = {
  style?: StyleProp<ViewStyle>
  isVertical?: boolean
  /** A vertical line of a text's height instead of its container's. */
  isFixedHeight?: boolean
}

export function Separator({ style, isVertical, isFixedHeight }: Props) {
  const styles = useStyles(createStyles)
  return (
    <View
      style={[
        styles.line,
        isVertical ? styles.vertical : styles.horizontal,
        isVertical && isFixedHeight && styles.fixedHeight,
        style,
      ]}
    />
  )
}
