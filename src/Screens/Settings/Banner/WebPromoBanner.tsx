import { I18n } from '@app/Localisation/I18n'
import { GradientBanner } from '@core/Components/Common/GradientBanner/GradientBanner'
import { Config } from '@core/Config/Config'
import { TouchableOpacity } from '@core/DesignSystem/Buttons/TouchableOpacity/TouchableOpacity'
import { LanguageIcon } from '@core/DesignSystem/Icons/Glyphs'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { openURL } from '@core/Services/Links/openURL'
import { StyleSheet, View } from 'react-native'
import { LaptopPicture } from './LaptopPicture'

/** Recommends the web app to phone users, since a keyboard makes writing cards faster. */
export function WebPromoBanner() {
  const styles = useStyles(createStyles)
  return (
    <TouchableOpacity
      role="link"
      accessibilityLabel="web_promo_banner"
      style={styles.container}
      onPress={() => openURL(Config.url)}
    >
      <GradientBanner style={styles.banner}>
        <View style={styles.texts}>
          <View style={styles.address}>
            <LanguageIcon size={16} />
            <Text style={styles.addressText} numberOfLines={1}>
              {Config.domain}
            </Text>
          </View>
          <Text style={styles.text}>{I18n.t('WebPromoBanner_Text')}</Text>
        </View>
        <LaptopPicture />
      </GradientBanner>
    </TouchableOpacity>
  )
}

const createStyles = ({ colors, fonts, isPhone }: StyleContext) =>
  StyleSheet.create({
    container: isPhone ? {} : { alignSelf: 'center', width: '100%', maxWidth: 343 },
    // Matches the corners of the sections above.
    banner: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: Spacing.Three,
      padding: Spacing.Four,
      borderRadius: Radius.XL,
      boxShadow: `0 1px 4px ${colors.elements.webPromoBannerShadow}`,
    },
    texts: { flex: 1, gap: Spacing.Two },
    address: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: Spacing.One,
      width: 180,
      maxWidth: '100%',
      paddingHorizontal: Spacing.Two,
      paddingVertical: Spacing.One,
      borderRadius: Radius.XL,
      backgroundColor: colors.system.surface,
    },
    addressText: { ...fonts.caption.medium, flexShrink: 1, color: colors.text.primary },
    text: { ...fonts.paragraph.medium, color: colors.text.primary },
  })
