import { fetchInternalAuthorized } from '@core/API/fetchInternal'
import { withBody } from '@core/API/withBody'
import { getSnakecaseKeys } from '@rules/snakeCase'
import { array, nullable, number, object, string, type } from 'superstruct'
import type { OnboardingData } from './OnboardingActions'

const PersonalizedDecksV4APIResponseSchema = object({
  data: array(
    type({ id: string(), title: string(), description: nullable(string()), cards_count: number() }),
  ),
  diff1_screen: type({ lottie_url: string(), title: string(), subtitle: string() }),
})

export const OnboardingAPI = {
  getPersonalizedDecksV4: (onboardingData: OnboardingData) =>
    fetchInternalAuthorized({
      path: 'onboarding/get_personalisation_data.json',
      requestInit: withBody('POST', {
        onboarding_data: getSnakecaseKeys({ ...onboardingData, version: 'v4' }),
      }),
      schema: PersonalizedDecksV4APIResponseSchema,
    }),

  markDeckAsInterested: (deckId: string) =>
    fetchInternalAuthorized({
      path: 'onboarding/mark_deck_as_interested',
      requestInit: withBody('POST', { deck_id: deckId }),
    }),
}
