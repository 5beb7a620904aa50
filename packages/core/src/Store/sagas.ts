import { AuthSaga } from './Auth/AuthSaga'
import { OnboardingSaga } from './Onboarding/OnboardingSaga'

/** The sagas that run from the start. Those of the home screen follow from `homeSagas.ts`. */
export const FEATURE_SAGAS: Record<string, () => Generator> = { AuthSaga, OnboardingSaga }
