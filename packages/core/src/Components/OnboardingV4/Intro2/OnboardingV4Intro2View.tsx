import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { useIsTablet } from '@core/DesignSystem/Hooks/useIsTablet'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { useLogEventOnMount } from '@core/Services/Analytics/hooks/useLogEventOnMount'
import { useOnboardingV4ShouldAnimate } from '../Answers/useOnboardingV4ShouldAnimate'
import { BrainMascot } from '../Art/BrainMascot'
import { OnboardingV4Entrance } from '../Layout/OnboardingV4Entrance'
import { OnboardingV4Frame } from '../Layout/OnboardingV4Frame'
import { useOnboardingV4Styles } from '../Layout/useOnboardingV4Styles'
import { SpeechBubble } from '../SpeechBubble'
import { AnimatedTooltipText } from './AnimatedTooltipText'
import { createStyles } from './createStyles'

export function OnboardingV4Intro2View({ onRequestNextStep }: { onRequestNextStep: () => void }) {
  const styles = useOnboardingV4Styles(createStyles)
  const shouldAnimate = useOnboardingV4ShouldAnimate()
  const isTablet = useIsTablet()
  useLogEventOnMount('view_ob_intro_screen')

  return (
    <OnboardingV4Frame
      contentStyle={styles.content}
      footer={
        <Button
          accessibilityLabel="onboarding_v4_intro2_yes"
          title={CoreI18n.t('OnboardingV4_Intro2_button')}
          hapticFeedbackType="medium"
          onPress={onRequestNextStep}
        />
      }
    >
      <OnboardingV4Entrance from="above" duration={500}>
        <SpeechBubble>
          <AnimatedTooltipText shouldAnimate={shouldAnimate} />
        </SpeechBubble>
      </OnboardingV4Entrance>
      <OnboardingV4Entrance from="below" duration={600} delay={200}>
        <BrainMascot pose="waving" width={isTablet ? 250 : 200} />
      </OnboardingV4Entrance>
    </OnboardingV4Frame>
  )
}
