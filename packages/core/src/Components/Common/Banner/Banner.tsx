import { getSpokenName } from '@core/DesignSystem/Buttons/getSpokenName'
import { TouchableOpacity } from '@core/DesignSystem/Buttons/TouchableOpacity/TouchableOpacity'
import { CloseIcon } from '@core/DesignSystem/Icons/ControlGlyphs'
import { Text } from '@core/DesignSystem/Text/Text'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import {
  Image,
  type ImageSourcePropType,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native'
import { GradientBanner } from '../GradientBanner/GradientBanner'
import { createStyles } from './createStyles'

type Props = {
  isVisible: boolean
  title: string
  /** The text of the call to action. */
  cta: string
  image: ImageSourcePropType
  onCTAPress?: () => void
  onClosePress?: () => void
  style?: StyleProp<ViewStyle>
}

export function Banner({ isVisible, title, cta, image, onCTAPress, onClosePress, style }: Props) {
  const styles = useStyles(createStyles)
  if (!isVisible) return null
  return (
    <View style={[styles.banner, style]}>
      <View
        aria-hidden
        importantForAccessibility="no-hide-descendants"
        pointerEvents="none"
        style={StyleSheet.absoluteFill}
      >
        <GradientBanner style={styles.gradient} />
      </View>
      <View style={styles.texts}>
        <Text style={styles.title}>{title}</Text>
        <TouchableOpacity
          accessibilityLabel="banner_cta"
          role="button"
          style={styles.cta}
          onPress={onCTAPress ?? ignorePress}
        >
          <Text style={styles.ctaText}>{cta}</Text>
        </TouchableOpacity>
      </View>
      <Image aria-hidden importantForAccessibility="no" source={image} style={styles.image} />
      {onClosePress && (
        <TouchableOpacity
          accessibilityLabel="banner_close"
          aria-label={getSpokenName('banner_close', CoreI18n.t('Common_Close'))}
          role="button"
          hitSlop={10}
          style={styles.close}
          onPress={onClosePress}
        >
          <CloseIcon colorToken="system.onSurfaceSecondary" />
        </TouchableOpacity>
      )}
    </View>
  )
}

const ignorePress = () => {}
