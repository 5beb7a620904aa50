import { type StyleProp, View, type ViewStyle } from 'react-native'
import { useStyles } from '../Themes/useStyles'
import { createStyles } from './createStyles'

type Props = {
  style?: StyleProp<ViewStyle>
  isVertical?: boolean
  /** Makes a vertical line as high as text instead of its container. */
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
