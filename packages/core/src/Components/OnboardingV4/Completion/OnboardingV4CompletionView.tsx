/*
 * Shows the closing step and logs its view on mount. The drawing's width is worked out from the
 * window, so that headline, drawing and button fit together on low screens.
 */
import { useIsTablet } from '@core/DesignSystem/Hooks/useIsTablet'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { useLogEventOnMount } from '@core/Services/Analytics/hooks/useLogEventOnMount'
import { useWindowDimensions } from 'react-native'
import { OnboardingV4DiffView } from '../Layout/OnboardingV4DiffView'
import { CompletionArt } from './CompletionArt'

/** The height of the headline and the button. */
const OCCUPIED_HEIGHT = 300

function useArtWidth(): number {
  const { width, height } = useWindowDimensions()
  const fullWidth = useIsTablet() ? 487.5 : 390
  // Turns the height that is left into a width by the drawing's 390 to 470 ratio: a 700 point
  // window leaves 400, which gives about 332. The floor of 200 keeps the drawing about 166 wide
  // however low the window is.
  const fittingWidth = (Math.max(height - OCCUPIED_HEIGHT, 200) * 390) / 470
  // The tightest of the three limits wins.
  return Math.min(fullWidth, width - 2 * Spacing.Four, fittingWidth)
}

export function OnboardingV4CompletionView({ onRequestNextStep }: { onRequestNextStep: () => void }) {
  useLogEventOnMount('view_ob_completion')
  return (
    <OnboardingV4DiffView
      title={CoreI18n.t('OnboardingV4_Completion_title')}
      subtitle={CoreI18n.t('OnboardingV4_Completion_subtitle')}
      ctaTitle={CoreI18n.t('OnboardingV4_Completion_button')}
      ctaLabel="onboarding_v4_completion_next"
      onRequestNextStep={onRequestNextStep}
    >
      <CompletionArt width={useArtWidth()} />
    </OnboardingV4DiffView>
  )
}
