import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { StyleSheet, View } from 'react-native'
import { createDisplayFont, MAX_DISPLAY_FONT_SCALE } from './createDisplayFont'
import { getResponsiveFonts } from './getResponsiveFonts'
import { OnboardingV4Entrance } from './OnboardingV4Entrance'
import { useOnboardingV4Styles } from './useOnboardingV4Styles'

type Props = { title: string; subtitle: string }

/** The texts of a step without a question. */
export function OnboardingV4Claim({ title, subtitle }: Props) {
  const styles = useOnboardingV4Styles(createStyles)
  return (
    <View style={styles.claim}>
      <OnboardingV4Entrance from="above" duration={500}>
        <Text
          role="heading"
          aria-level={1}
          maxFontSizeMultiplier={MAX_DISPLAY_FONT_SCALE}
          style={styles.title}
        >
          {title}
        </Text>
      </OnboardingV4Entrance>
      <OnboardingV4Entrance from="above" duration={500} delay={150}>
        <Text style={styles.subtitle}>{subtitle}</Text>
      </OnboardingV4Entrance>
    </View>
  )
}

const createStyles = ({ colors, width, isTablet }: StyleContext) =>
  StyleSheet.create({
    claim: { gap: Spacing.Three, paddingTop: Spacing.Six },
    title: { ...createDisplayFont(44, width), color: colors.text.primary, textAlign: 'center' },
    subtitle: {
      ...getResponsiveFonts(width, isTablet).paragraph.large,
      color: colors.text.primary,
      textAlign: 'center',
    },
  })
