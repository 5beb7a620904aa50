import { Text } from '@core/DesignSystem/Text/Text'
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { MAX_DISPLAY_FONT_SCALE } from '../createDisplayFont'
import { OnboardingV4Entrance } from '../OnboardingV4Entrance'
import { OnboardingV4Frame } from '../OnboardingV4Frame/OnboardingV4Frame'
import { useOnboardingV4Styles } from '../useOnboardingV4Styles'
import { createStyles } from './createStyles'

type Props = {
  title: string
  /** An earlier answer that the question builds on. */
  tag?: string
  children: ReactNode
  /** For questions that are not answered by one press. */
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
          <Text role="heading" maxFontSizeMultiplier={MAX_DISPLAY_FONT_SCALE} style={styles.title}>
            {title}
          </Text>
        </OnboardingV4Entrance>
      </View>
      <View style={styles.answers}>{children}</View>
    </OnboardingV4Frame>
  )
}
