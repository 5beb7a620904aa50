import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { OnboardingV4Claim } from './OnboardingV4Claim'
import { OnboardingV4Entrance } from './OnboardingV4Entrance'
import { OnboardingV4Frame } from './OnboardingV4Frame'
import { useOnboardingV4Styles } from './useOnboardingV4Styles'

type Props = {
  title: string
  subtitle: string
  /** The illustration of the claim. */
  children: ReactNode
  ctaTitle?: string
  ctaLabel?: string
  onRequestNextStep: () => void
}

/** A step with one claim. */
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

const createStyles = () =>
  StyleSheet.create({
    proof: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingTop: Spacing.Six },
  })
