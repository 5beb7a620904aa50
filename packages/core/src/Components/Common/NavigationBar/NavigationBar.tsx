import { Text } from '@core/DesignSystem/Text/Text'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { DEFAULT_NAVIGATION_BAR_HEIGHT } from '@core/DesignSystem/Tokens/Layout'
import type { ReactNode } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { createStyles } from './createStyles'

const NAVIGATION_BAR_SIZE_MAP = { small: 40, default: DEFAULT_NAVIGATION_BAR_HEIGHT }

type Props = {
  size?: keyof typeof NAVIGATION_BAR_SIZE_MAP
  title?: string
  left?: ReactNode
  right?: ReactNode
  style?: StyleProp<ViewStyle>
}

/** For views that draw their own bar instead of the navigator's header. */
export function NavigationBar({ size = 'default', title, left, right, style }: Props) {
  const styles = useStyles(createStyles)
  return (
    <View style={[styles.bar, { height: NAVIGATION_BAR_SIZE_MAP[size] }, style]}>
      {left && <View style={styles.left}>{left}</View>}
      {!!title && (
        <View style={styles.title} pointerEvents="none">
          <Text role="heading" style={styles.titleText}>
            {title}
          </Text>
        </View>
      )}
      {right && <View style={styles.right}>{right}</View>}
    </View>
  )
}
