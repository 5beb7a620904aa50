import { I18n, type PlainTextKey } from '@app/Localisation/I18n'
import { PageControl } from '@core/Components/Common/PageControl/PageControl'
import { CardsToStudyIcon, DevicesIcon, ShareIcon } from '@core/DesignSystem/Icons/Glyphs'
import type { IconComponent } from '@core/DesignSystem/Icons/makeIcon'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { useReducedMotion } from '@core/Platform/ReducedMotion'
import { useIsFocused } from '@react-navigation/native'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Carousel } from 'react-native-reanimated-carousel'

const AUTOPLAY_DELAY = 4000
export const MAX_CONTENT_WIDTH = 315
const SLIDE_HEIGHT = 112

type Slide = { Icon: IconComponent; titleKey: PlainTextKey }

const SLIDES: Slide[] = [
  { Icon: ShareIcon, titleKey: 'GetStartedBanner_slide1' },
  { Icon: DevicesIcon, titleKey: 'GetStartedBanner_slide2' },
  { Icon: CardsToStudyIcon, titleKey: 'GetStartedBanner_slide3' },
]

export function BannerSlides() {
  const styles = useStyles(createStyles)
  const [page, setPage] = useState(0)
  const isFocused = useIsFocused()
  const isMotionReduced = useReducedMotion()
  return (
    <View style={styles.container}>
      <Carousel
        loop
        // Not beneath other screens, which need the time for themselves.
        autoplay={isFocused && !isMotionReduced}
        autoplayInterval={AUTOPLAY_DELAY}
        style={styles.carousel}
        itemSize={styles.carousel.width}
        data={SLIDES}
        onSnapToItem={setPage}
        renderItem={({ item: { Icon, titleKey } }) => (
          <View style={styles.slide}>
            <Icon size={40} />
            <Text style={styles.title} numberOfLines={2} maxFontSizeMultiplier={1.4}>
              {I18n.t(titleKey)}
            </Text>
          </View>
        )}
      />
      <PageControl pages={SLIDES.length} currentPage={page} />
    </View>
  )
}

const createStyles = ({ colors, fonts, width }: StyleContext) =>
  StyleSheet.create({
    container: { alignItems: 'center', gap: Spacing.Two, maxWidth: '100%' },
    // On narrow phones the banner and the screen leave it less.
    carousel: { width: Math.min(MAX_CONTENT_WIDTH, width - 4 * Spacing.Four), height: SLIDE_HEIGHT },
    slide: { height: SLIDE_HEIGHT, alignItems: 'center', justifyContent: 'center', gap: Spacing.Three },
    title: { ...fonts.heading.h4, color: colors.text.primary, textAlign: 'center' },
  })
