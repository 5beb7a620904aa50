import { Text } from '@core/DesignSystem/Text/Text'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native'
import { createStyles } from './createStyles'

type Props = {
  title: string
  subtitle?: string
  style?: StyleProp<ViewStyle>
  titleStyle?: StyleProp<TextStyle>
  subtitleStyle?: StyleProp<TextStyle>
}

/** The large title at the top of a screen's content. */
export function NavigationBarLargeHeader(props: Props) {
  const { title, subtitle } = props
  const styles = useStyles(createStyles)
  return (
    <View style={[styles.largeHeader, props.style]}>
      <Text role="heading" aria-level={1} style={[styles.largeTitle, props.titleStyle]}>
        {title}
      </Text>
      {!!subtitle && <Text style={[styles.subtitle, props.subtitleStyle]}>{subtitle}</Text>}
    </View>
  )
}
