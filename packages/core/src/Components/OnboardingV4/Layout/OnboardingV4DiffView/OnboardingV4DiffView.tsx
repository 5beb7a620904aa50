import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { ReactNode } from 'react'
import { OnboardingV4Claim } from '../OnboardingV4Claim/OnboardingV4Claim'
import { OnboardingV4Entrance } from '../OnboardingV4Entrance'
import { OnboardingV4Frame } from '../OnboardingV4Frame/OnboardingV4Frame'
import { useOnboardingV4Styles } from '../useOnboardingV4Styles'
import { createStyles } from './createStyles'

type Props = {
  title: string
  subtitle: string
  /** What shows that it is true. */
  children: ReactNode
  ctaTitle?: string
  ctaLabel?: string
  onRequestNextStep: () => void
}

/** A step that makes one claim. */
export function OnboardingV4DiffView(props: Props) {
  const { ctaTitle = CoreI18n.t('OnboardingV4_Diff_next'), ctaLabel = 'onboarding_v4_diff_next' } = props
  const styles = useOnboardingV4Styles(createStyles)
  return (
    <OnboardingV4Frame
      footer={
        <Button
          accessibilityLabel={ctaLabel}
          title={ctaTitle}
          hapticFeedbackType="medium"
          onPress={props.onRequestNextStep}
        />
      }
    >
      <OnboardingV4Claim title={props.title} subtitle={props.subtitle} />
      <OnboardingV4Entrance from="below" duration={600} delay={300} style={styles.proof}>
        {props.children}
      </OnboardingV4Entrance>
    </OnboardingV4Frame>
  )
}
