import { useIsTablet } from '@core/DesignSystem/Hooks/useIsTablet'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { useLogEventOnMount } from '@core/Services/Analytics/hooks/useLogEventOnMount'
import { useWindowDimensions } from 'react-native'
import { OnboardingV4DiffView } from '../Layout/OnboardingV4DiffView/OnboardingV4DiffView'
import { CompletionArt } from './CompletionArt'

export function OnboardingV4CompletionView({ onRequestNextStep }: { onRequestNextStep: () => void }) {
  const { width } = useWindowDimensions()
  const isTablet = useIsTablet()
  useLogEventOnMount('view_ob_completion')
  return (
    <OnboardingV4DiffView
      title={CoreI18n.t('OnboardingV4_Completion_title')}
      subtitle={CoreI18n.t('OnboardingV4_Completion_subtitle')}
      ctaTitle={CoreI18n.t('OnboardingV4_Completion_button')}
      ctaLabel="onboarding_v4_completion_next"
      onRequestNextStep={onRequestNextStep}
    >
      <CompletionArt width={Math.min(isTablet ? 487.5 : 390, width - 2 * Spacing.Four)} />
    </OnboardingV4DiffView>
  )
}
