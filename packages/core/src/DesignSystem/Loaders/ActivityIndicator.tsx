import { CoreI18n } from '@core/Localisation/CoreI18n'
import {
  type ColorValue,
  ActivityIndicator as PlatformActivityIndicator,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native'
import { useTheme } from '../Themes/useTheme'
import { Spacing } from '../Tokens/Spacing'

export type ActivityIndicatorProps = {
  size?: 'small' | 'large'
  /** The style of the spinner itself. */
  style?: StyleProp<ViewStyle>
  containerStyle?: StyleProp<ViewStyle>
  withNoPaddings?: boolean
  activityIndicatorColor?: ColorValue
}

export function ActivityIndicator(props: ActivityIndicatorProps) {
  const { size, style, containerStyle, withNoPaddings, activityIndicatorColor } = props
  const { colors } = useTheme()
  return (
    <View style={[styles.container, !withNoPaddings && styles.padded, containerStyle]}>
      <PlatformActivityIndicator
        aria-label={CoreI18n.t('Spoken_Loading')}
        size={size}
        style={style}
        color={activityIndicatorColor ?? colors.system.onSurfaceSecondary}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  container: { justifyContent: 'center' },
  padded: { paddingVertical: Spacing.Two },
})
