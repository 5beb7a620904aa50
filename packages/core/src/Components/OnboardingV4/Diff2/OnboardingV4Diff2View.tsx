/*
 * Shows the claim about spaced repetition with the calendar on a card, and logs the view on mount.
 */
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { useLogEventOnMount } from '@core/Services/Analytics/hooks/useLogEventOnMount'
import { OnboardingV4Card } from '../Layout/OnboardingV4Card'
import { OnboardingV4DiffView } from '../Layout/OnboardingV4DiffView'
import { useCardWidth } from '../Layout/useCardWidth'
import { CalendarArt } from './CalendarArt'

type Props = {
  onRequestNextStep: () => void
  /** False during the step's entrance. */
  isReady: boolean
}

export function OnboardingV4Diff2View({ onRequestNextStep, isReady }: Props) {
  const width = useCardWidth()
  useLogEventOnMount('view_ob_spaced_repetition')
  // The card is there from the start, but the calendar mounts only once isReady is true. Its
  // delays run from mounting, so the first marks would otherwise pop in while the step is still
  // entering.
  return (
    <OnboardingV4DiffView
      title={CoreI18n.t('OnboardingV4_Diff2_title')}
      subtitle={CoreI18n.t('OnboardingV4_Diff2_subtitle')}
      ctaTitle={CoreI18n.t('OnboardingV4_Diff2_button')}
      onRequestNextStep={onRequestNextStep}
    >
      <OnboardingV4Card width={width}>{isReady && <CalendarArt width={width} />}</OnboardingV4Card>
    </OnboardingV4DiffView>
  )
}
