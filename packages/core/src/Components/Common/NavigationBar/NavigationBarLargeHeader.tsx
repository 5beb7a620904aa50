import { Text } from '@core/DesignSystem/Text/Text'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native'
import { createStyles } from './createStyles'

type Props = {
  title: string
  subtitle?: string
  style?: StyleProp<ViewStyle>
  titleStyle?: StyleProp<TextStyle>
}

/** The large title at the top of a screen's content. */
export function NavigationBarLargeHeader({ title, subtitle, style, titleStyle }: Props) {
  const styles = useStyles(createStyles)
  return (
    <View style={[styles.largeHeader, style]}>
      <Text role="heading" style={[styles.largeTitle, titleStyle]}>
        {title}
      </Text>
      {!!subtitle && <Text style={styles.subtitle}>{subtitle}</Text>}
    </View>
  )
}
