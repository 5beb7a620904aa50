import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { ColorPrimitive } from '@core/DesignSystem/Tokens/ColorPrimitive'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { createDisplayFont, MAX_DISPLAY_FONT_SCALE } from './createDisplayFont'
import { getIsWideLayout } from './getIsWideLayout'
import { getResponsiveFonts } from './getResponsiveFonts'
import { OnboardingV4Entrance } from './OnboardingV4Entrance'
import { OnboardingV4Frame } from './OnboardingV4Frame'
import { useOnboardingV4Styles } from './useOnboardingV4Styles'

/** In lower windows the answers need the space. */
const AIRY_HEIGHT = 700

function getTopSpacing({ width, height, isTablet }: StyleContext): Spacing {
  if (height < AIRY_HEIGHT) return Spacing.Two
  return getIsWideLayout(width, isTablet) ? Spacing.Twenty : Spacing.Twelve
}

type Props = {
  title: string
  /** An earlier answer that the question refers to. */
  tag?: string
  children: ReactNode
  /** For questions that need more than one press. */
  footer?: ReactNode
}

/** A question with its answers below. */
export function OnboardingV4QuestionLayout({ title, tag, children, footer }: Props) {
  const styles = useOnboardingV4Styles(createStyles)
  return (
    <OnboardingV4Frame footer={footer}>
      <View style={styles.question}>
        {tag && (
          <OnboardingV4Entrance from="above" duration={400} style={styles.tag}>
            <Text style={styles.tagText}>{tag}</Text>
          </OnboardingV4Entrance>
        )}
        <OnboardingV4Entrance from="above" duration={500} delay={tag ? 150 : 0}>
          <Text
            role="heading"
            aria-level={1}
            maxFontSizeMultiplier={MAX_DISPLAY_FONT_SCALE}
            style={styles.title}
          >
            {title}
          </Text>
        </OnboardingV4Entrance>
      </View>
      <View style={styles.answers}>{children}</View>
    </OnboardingV4Frame>
  )
}

const createStyles = (context: StyleContext) => {
  const { colors, width, isTablet } = context
  return StyleSheet.create({
    question: {
      gap: Spacing.Two,
      paddingTop: getTopSpacing(context),
    },
    tag: {
      alignSelf: 'flex-start',
      paddingHorizontal: Spacing.Three,
      paddingVertical: Spacing.One,
      borderRadius: Radius.Full,
      backgroundColor: ColorPrimitive.Blue200,
    },
    tagText: { ...getResponsiveFonts(width, isTablet).informer.small, color: colors.system.primary },
    title: { ...createDisplayFont(36, width), minHeight: Spacing.Twenty, color: colors.text.primary },
    answers: { gap: Spacing.Three, paddingTop: Spacing.Six },
  })
}
