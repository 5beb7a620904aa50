/*
 * Picks a claim from the subject and detail topic in the store and shows it with its animation.
 * What the service has sent, kept in the same store, replaces the title, the subtitle and the
 * animation one by one, so a partly filled answer is completed from the built-in claim.
 */
import { CoreI18n, type CorePlainKey } from '@core/Localisation/CoreI18n'
import { DifferentiationType } from '@core/Models/Onboarding'
import { useLogEventOnMount } from '@core/Services/Analytics/hooks/useLogEventOnMount'
import { onboardingLottieCdn, toCdnProxyUrl } from '../Animation/animationAddresses'
import { OnboardingV4Lottie } from '../Animation/OnboardingV4Lottie'
import { getDifferentiationType } from '../Answers/getDifferentiationType'
import { useOnboardingV4Store } from '../Answers/useOnboardingV4Store'
import { OnboardingV4DiffView } from '../Layout/OnboardingV4DiffView'
import { useCardWidth } from '../Layout/useCardWidth'
import { resolveI18nText } from './resolveI18nText'

/**
 * The animation is a file name, made into an address only when rendering.
 */
type Claim = { titleKey: CorePlainKey; subtitleKey: CorePlainKey; animation: string; isOnCard: boolean }

/**
 * Shared by the two claims that differ only in their animation. The const assertion keeps the keys
 * as literals, which they must be to count as translation keys.
 */
const BLANKS = {
  titleKey: 'OnboardingV4_Diff1_title',
  subtitleKey: 'OnboardingV4_Diff1_subtitle',
  isOnCard: true,
} as const

/**
 * Typed as a full Record, so a new differentiation type doesn't compile until it has a claim.
 */
const CLAIMS: Record<DifferentiationType, Claim> = {
  [DifferentiationType.IO]: { ...BLANKS, animation: 'diff1_biology.json' },
  [DifferentiationType.Cloze]: { ...BLANKS, animation: 'diff1_mathematics.json' },
  [DifferentiationType.TTS]: {
    titleKey: 'OnboardingV4_Diff1_tts_title',
    subtitleKey: 'OnboardingV4_Diff1_tts_subtitle',
    animation: 'diff1_english.json',
    isOnCard: false,
  },
}

type Props = {
  onRequestNextStep: () => void
  /** False during the step's entrance. */
  isReady: boolean
}

/** The claim that fits the answers, in the service's words if it has sent some. */
export function OnboardingV4Diff1View({ onRequestNextStep, isReady }: Props) {
  const subject = useOnboardingV4Store.use.subject()
  const detailTopic = useOnboardingV4Store.use.detailTopic()
  const personal = useOnboardingV4Store.use.diff1Screen()
  // Needed even when the service has sent everything, because isOnCard comes from here alone: an
  // animation from the service gets the card background of the built-in claim it replaces.
  const claim = CLAIMS[getDifferentiationType(subject, detailTopic)]
  const width = useCardWidth()
  useLogEventOnMount('view_ob_card')

  return (
    <OnboardingV4DiffView
      title={resolveI18nText(personal?.title, CoreI18n.t(claim.titleKey))}
      subtitle={resolveI18nText(personal?.subtitle, CoreI18n.t(claim.subtitleKey))}
      onRequestNextStep={onRequestNextStep}
    >
      <OnboardingV4Lottie
        url={personal?.lottieUrl ? toCdnProxyUrl(personal.lottieUrl) : onboardingLottieCdn(claim.animation)}
        width={width}
        hasCardBackground={claim.isOnCard}
        isReady={isReady}
      />
    </OnboardingV4DiffView>
  )
}
