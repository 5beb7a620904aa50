import { Text } from '@core/DesignSystem/Text/Text'
import { View } from 'react-native'
import { MAX_DISPLAY_FONT_SCALE } from '../createDisplayFont'
import { OnboardingV4Entrance } from '../OnboardingV4Entrance'
import { useOnboardingV4Styles } from '../useOnboardingV4Styles'
import { createStyles } from './createStyles'

type Props = { title: string; subtitle: string }

/** The words of a step that asks nothing. */
export function OnboardingV4Claim({ title, subtitle }: Props) {
  const styles = useOnboardingV4Styles(createStyles)
  return (
    <View style={styles.claim}>
      <OnboardingV4Entrance from="above" duration={500}>
        <Text role="heading" maxFontSizeMultiplier={MAX_DISPLAY_FONT_SCALE} style={styles.title}>
          {title}
        </Text>
      </OnboardingV4Entrance>
      <OnboardingV4Entrance from="above" duration={500} delay={150}>
        <Text style={styles.subtitle}>{subtitle}</Text>
      </OnboardingV4Entrance>
    </View>
  )
}
