import { AuthSaga } from './Auth/AuthSaga'
import { OnboardingSaga } from './Onboarding/OnboardingSaga'

/** One long-lived coroutine for each feature. */
export const FEATURE_SAGAS: (() => Generator)[] = [AuthSaga, OnboardingSaga]
