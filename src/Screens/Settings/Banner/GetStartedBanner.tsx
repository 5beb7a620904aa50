import { useHomeNavigation } from '@app/App/Navigation/useHomeNavigation'
import { I18n } from '@app/Localisation/I18n'
import { GradientBanner } from '@core/Components/Common/GradientBanner/GradientBanner'
import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { InfoIcon } from '@core/DesignSystem/Icons/Glyphs'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { StyleSheet, View } from 'react-native'
import { BannerSlides } from './BannerSlides'
import { SLIDE_WIDTH } from './Slide'

/** Explains the advantages of an account to guests. */
export function GetStartedBanner() {
  const styles = useStyles(createStyles)
  const navigation = useHomeNavigation()
  return (
    <GradientBanner style={styles.banner}>
      <BannerSlides />
      <Button
        type="accent"
        size="small"
        shape="rounded"
        title={I18n.t('GetStartedBanner_cta')}
        accessibilityLabel="sign_in_or_create_account"
        style={styles.button}
        onPress={() => navigation.navigate('GetStarted', {})}
      />
      <View style={styles.note}>
        <InfoIcon size={16} />
        <Text style={styles.noteText} numberOfLines={1} adjustsFontSizeToFit>
          {I18n.t('GetStartedBanner_note')}
        </Text>
      </View>
    </GradientBanner>
  )
}

const createStyles = ({ colors, fonts, isPhone }: StyleContext) =>
  StyleSheet.create({
    // Matches the corners of the sections below.
    banner: { alignItems: 'center', gap: Spacing.Four, padding: Spacing.Four, borderRadius: Radius.XL },
    button: isPhone ? {} : { alignSelf: 'center', width: SLIDE_WIDTH, maxWidth: '100%' },
    note: { flexDirection: 'row', alignItems: 'center', gap: Spacing.One },
    noteText: { ...fonts.caption.medium, flexShrink: 1, color: colors.text.primary },
  })
