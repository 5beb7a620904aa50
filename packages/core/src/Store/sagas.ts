import { AuthSaga } from './Auth/AuthSaga'

/** One long-lived coroutine for each feature. */
export const FEATURE_SAGAS: (() => Generator)[] = [AuthSaga]
