import { callAPI } from '@core/API/callAPI'
import { fork, put, takeEvery, takeLatest } from 'typed-redux-saga'
import { setIsInternetConnectedAction } from '../Internet/InternetSlice'
import {
  connectSocialProviderAction,
  continueWithAppleAction,
  continueWithGoogleAction,
  continueWithGoogleCredentialAction,
  continueWithWebToAppAction,
  deleteAccountAction,
  disconnectSocialProviderAction,
  fetchSessionAction,
  loadConnectedSocialProvidersAction,
  loadWrappedDataAction,
  loadWrappedDataFailedAction,
  loadWrappedDataSucceededAction,
  logInGuestAction,
  logOutAction,
  requestResetPasswordAction,
  resetPasswordAction,
  restoreUserAction,
  saveTokenAction,
  signInEmailAction,
  signUpEmailAction,
  updatePasswordAction,
  updateUserAction,
  validatePasswordResetTokenAction,
  validateTokenAction,
} from './AuthActions'
import { AuthAPI } from './AuthAPI'
import { endFormerSessions } from './formerSessions'
import {
  requestResetPasswordWorker,
  resetPasswordWorker,
  updatePasswordWorker,
  validatePasswordResetTokenWorker,
} from './Workers/passwordWorkers'
import {
  connectSocialProviderWorker,
  disconnectSocialProviderWorker,
  loadConnectedSocialProvidersWorker,
} from './Workers/providerWorkers'
import {
  continueWithAppleWorker,
  continueWithGoogleCredentialWorker,
  continueWithGoogleWorker,
  continueWithWebToAppWorker,
  logInGuestWorker,
  restoreUserWorker,
  signInWithEmailWorker,
  signUpWithEmailWorker,
} from './Workers/signInWorkers'
import { deleteAccountWorker, logOutWorker } from './Workers/signOutWorkers'
import { fetchSessionWorker, saveTokenWorker, validateTokenWorker } from './Workers/tokenWorkers'
import { updateUserWorker } from './Workers/updateUserWorker'

function* loadWrappedDataWorker() {
  const { response } = yield* callAPI(AuthAPI.getWrapped24)
  const wrappedData = response?.data
  yield* put(wrappedData ? loadWrappedDataSucceededAction({ wrappedData }) : loadWrappedDataFailedAction())
}

/** Handles sign-ins, sign-outs and account requests. */
export function* AuthSaga() {
  yield* takeLatest(validateTokenAction, validateTokenWorker)
  yield* takeLatest(logInGuestAction, logInGuestWorker)
  yield* takeLatest(restoreUserAction, restoreUserWorker)
  yield* takeLatest(signInEmailAction, signInWithEmailWorker)
  yield* takeLatest(signUpEmailAction, signUpWithEmailWorker)
  yield* takeLatest(continueWithAppleAction, continueWithAppleWorker)
  yield* takeLatest(continueWithGoogleAction, continueWithGoogleWorker)
  yield* takeLatest(continueWithGoogleCredentialAction, continueWithGoogleCredentialWorker)
  yield* takeLatest(continueWithWebToAppAction, continueWithWebToAppWorker)
  yield* takeLatest(logOutAction, logOutWorker)
  yield* takeLatest(fetchSessionAction, fetchSessionWorker)
  yield* takeLatest(deleteAccountAction, deleteAccountWorker)
  yield* takeLatest(requestResetPasswordAction, requestResetPasswordWorker)
  yield* takeLatest(validatePasswordResetTokenAction, validatePasswordResetTokenWorker)
  yield* takeLatest(resetPasswordAction, resetPasswordWorker)
  yield* takeEvery(updateUserAction, updateUserWorker)
  yield* takeLatest(updatePasswordAction, updatePasswordWorker)
  yield* takeLatest(loadConnectedSocialProvidersAction, loadConnectedSocialProvidersWorker)
  yield* takeLatest(connectSocialProviderAction, connectSocialProviderWorker)
  yield* takeLatest(disconnectSocialProviderAction, disconnectSocialProviderWorker)
  yield* takeLatest(loadWrappedDataAction, loadWrappedDataWorker)
  yield* takeLatest(saveTokenAction, saveTokenWorker)
  yield* fork(endFormerSessions)
  yield* takeLatest(setIsInternetConnectedAction, endFormerSessions)
}
