import type {
  DifferentiationType,
  PersonalizedDeck,
  V4DetailTopic,
  V4Purpose,
  V4Subject,
} from '@core/Models/Onboarding'
import { createAction } from '@reduxjs/toolkit'

export type OnboardingData = {
  purpose?: V4Purpose
  subject?: V4Subject
  detailTopic?: V4DetailTopic
  differentiationType?: DifferentiationType
}

export type Personalisation = {
  decks: PersonalizedDeck[]
  /** The onboarding's first claim about the app. Empty texts are replaced by the app's own. */
  diff1Screen: { lottieUrl: string; title: string; subtitle: string }
}

/** The state of the guest account that the splash screen creates. */
export type CreateUserOnSplashScreenStatus = 'pending' | 'skipped' | 'failed' | 'succeeded'

export const fetchOnboardingStatusAction = createAction('onboarding/fetchOnboardingStatus')
export const setOnboardingCompleteAction = createAction('onboarding/setOnboardingComplete')
export const getPersonalizedDecksV4Action = createAction<{
  onboardingData: OnboardingData
  onComplete: (result: { data: Personalisation } | { error: Error }) => void
}>('onboarding/getPersonalizedDecksV4')
export const markDeckAsInterestedAction = createAction<{ deckId: string }>('onboarding/markDeckAsInterested')
