import { AuthSaga } from './Auth/AuthSaga'
import { OnboardingSaga } from './Onboarding/OnboardingSaga'

/** The coroutines that run from the start. Those of the app's home follow from `homeSagas.ts`. */
export const FEATURE_SAGAS: Record<string, () => Generator> = { AuthSaga, OnboardingSaga }
