import { TouchableOpacity } from '@core/DesignSystem/Buttons/TouchableOpacity/TouchableOpacity'
import { CloseIcon } from '@core/DesignSystem/Icons/ControlGlyphs'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { GradientBanner } from '../GradientBanner/GradientBanner'

type Props = {
  isVisible: boolean
  title: string
  /** The title of the button. */
  cta: string
  /** Shown at the lower edge. */
  picture: ReactNode
  onCTAPress?: () => void
  onClosePress?: () => void
  style?: StyleProp<ViewStyle>
}

export function Banner({ isVisible, title, cta, picture, onCTAPress, onClosePress, style }: Props) {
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
      <View aria-hidden importantForAccessibility="no-hide-descendants" style={styles.picture}>
        {picture}
      </View>
      {onClosePress && (
        <TouchableOpacity
          accessibilityLabel="banner_close"
          spokenName={CoreI18n.t('Common_Close')}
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

const createStyles = ({ colors, fonts, isTablet }: StyleContext) => {
  const padding = isTablet ? Spacing.Three : Spacing.Four
  const closeInset = isTablet ? Spacing.Three : Spacing.Two
  return StyleSheet.create({
    banner: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      padding,
      borderRadius: Radius.L,
      overflow: 'hidden',
    },
    gradient: { flex: 1 },
    texts: {
      flexShrink: 1,
      alignItems: 'flex-start',
      gap: Spacing.Two,
      marginRight: Spacing.Four,
      ...(isTablet && { width: 240 }),
    },
    title: { ...fonts.paragraph.medium, color: colors.text.primary },
    cta: {
      minHeight: 36,
      justifyContent: 'center',
      paddingHorizontal: Spacing.Four,
      paddingVertical: Spacing.Two,
      borderRadius: Radius.Full,
      backgroundColor: colors.system.primary,
    },
    ctaText: { ...fonts.button.small, color: colors.system.onPrimary },
    picture: { alignSelf: 'flex-end', marginRight: Spacing.Four, marginBottom: -padding },
    close: { position: 'absolute', top: closeInset, right: closeInset },
  })
}
