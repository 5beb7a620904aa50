import { callAPI } from '@core/API/callAPI'
import { unwrapUndefined } from '@core/Store/Utils/unwrapUndefined'
import { select } from 'typed-redux-saga'
import type {
  requestResetPasswordAction,
  resetPasswordAction,
  updatePasswordAction,
  validatePasswordResetTokenAction,
} from '../AuthActions'
import { AuthAPI } from '../AuthAPI'
import { selectUserId } from '../AuthSelectors'
import { validatePassword } from '../credentialValidators'

export function* requestResetPasswordWorker({ payload }: ReturnType<typeof requestResetPasswordAction>) {
  const { error } = yield* callAPI(AuthAPI.requestResetPassword, payload.email)
  payload.onComplete(error)
}

export function* validatePasswordResetTokenWorker({
  payload,
}: ReturnType<typeof validatePasswordResetTokenAction>) {
  const { error } = yield* callAPI(AuthAPI.validatePasswordResetToken, payload.token)
  payload.onComplete(error)
}

export function* resetPasswordWorker({ payload }: ReturnType<typeof resetPasswordAction>) {
  const { password, passwordConfirmation, token, onComplete } = payload
  const invalid = validatePassword(password, passwordConfirmation)
  if (invalid) return onComplete(invalid)
  const { error } = yield* callAPI(AuthAPI.resetPassword, password, token)
  onComplete(error)
}

export function* updatePasswordWorker({ payload }: ReturnType<typeof updatePasswordAction>) {
  const { password, passwordConfirmation, onComplete } = payload
  const invalid = validatePassword(password, passwordConfirmation)
  if (invalid) return onComplete(invalid)
  const userId = unwrapUndefined(yield* select(selectUserId))
  const { error } = yield* callAPI(AuthAPI.updatePassword, userId, password)
  onComplete(error)
}
