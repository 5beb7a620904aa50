import { I18n, type PlainTextKey } from '@app/Localisation/I18n'
import { CardsToStudyIcon, DevicesIcon, ShareIcon } from '@core/DesignSystem/Icons/Glyphs'
import type { IconComponent } from '@core/DesignSystem/Icons/makeIcon'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { StyleSheet, View } from 'react-native'

export const SLIDE_WIDTH = 315
export const SLIDE_HEIGHT = 112

type Props = { Icon: IconComponent; titleKey: PlainTextKey }

export const FIRST_SLIDE: Props = { Icon: ShareIcon, titleKey: 'GetStartedBanner_slide1' }
export const SLIDES: Props[] = [
  FIRST_SLIDE,
  { Icon: DevicesIcon, titleKey: 'GetStartedBanner_slide2' },
  { Icon: CardsToStudyIcon, titleKey: 'GetStartedBanner_slide3' },
]

export function Slide({ Icon, titleKey }: Props) {
  const styles = useStyles(createStyles)
  return (
    <View style={styles.slide}>
      <Icon size={40} />
      <Text style={styles.title} numberOfLines={2} maxFontSizeMultiplier={1.4}>
        {I18n.t(titleKey)}
      </Text>
    </View>
  )
}

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    slide: { height: SLIDE_HEIGHT, alignItems: 'center', justifyContent: 'center', gap: Spacing.Three },
    title: { ...fonts.heading.h4, color: colors.text.primary, textAlign: 'center' },
  })
