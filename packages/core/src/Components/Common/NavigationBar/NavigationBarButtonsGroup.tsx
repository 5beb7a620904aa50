import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import type { ReactNode } from 'react'
import { type StyleProp, View, type ViewProps, type ViewStyle } from 'react-native'
import { createStyles } from './createStyles'

type Props = { children?: ReactNode; style?: StyleProp<ViewStyle>; onLayout?: ViewProps['onLayout'] }

export function NavigationBarButtonsGroup({ children, style, onLayout }: Props) {
  const styles = useStyles(createStyles)
  return (
    <View style={[styles.group, style]} onLayout={onLayout}>
      {children}
    </View>
  )
}
