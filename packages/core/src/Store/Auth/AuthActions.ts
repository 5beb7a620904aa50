import type { SocialAccountProvider, User, UserExperiments } from '@core/Models/User'
import type { WrappedData } from '@core/Models/WrappedData'
import type { OnError } from '@core/Store/Utils/Completion'
import { createAction } from '@reduxjs/toolkit'

/** The result of a sign-in with a provider's dialog, which the user can cancel. */
export type ProviderSignInOutcome = { data: { isNewUser: boolean } } | { error: Error } | { cancelled: true }
type OnOutcome = (outcome: ProviderSignInOutcome) => void

/** Where the token came from: a flow of the app, or the request whose answer contained it. */
export type TokenSource = string | { method: string; logPath: string }

/** Null removes the picture, `url` keeps the saved one. */
export type AvatarChange = null | { url: string } | { file: Blob | { uri: string } }

export type UserChanges = {
  name?: string
  username?: string
  email?: string
  about?: string
  avatar?: AvatarChange
  idfa?: string
  aaid?: string
}

// Requests

export const validateTokenAction = createAction('auth/validateTokenRequested')
export const fetchSessionAction = createAction('auth/fetchSession')
export const logInGuestAction = createAction<{
  onComplete: OnError
  isSilent?: boolean
  experiments?: UserExperiments
}>('auth/logInGuest')
export const signInEmailAction = createAction<{ email: string; password: string; onComplete: OnError }>(
  'auth/signInEmail',
)
export const signUpEmailAction = createAction<{
  email: string
  password: string
  passwordConfirmation: string
  onComplete: OnError
}>('auth/signUpEmail')
export const continueWithAppleAction = createAction<{ onComplete: OnOutcome }>('auth/continueWithApple')
export const continueWithGoogleAction = createAction<{ onComplete: OnOutcome; webAuthIdToken?: string }>(
  'auth/continueWithGoogle',
)
export const continueWithGoogleCredentialAction = createAction<{ credential: string; onComplete: OnOutcome }>(
  'auth/continueWithGoogleCredential',
)
export const continueWithWebToAppAction = createAction<{ email: string; onComplete: OnError }>(
  'auth/continueWithWebToApp',
)
export const restoreUserAction = createAction<{
  userId: number
  analyticsId?: string | null
  /** One of the user's decks on the device. Proves the user's identity instead of `analyticsId`. */
  deckId?: number
  onComplete: OnError
}>('auth/restoreUser')
export const logOutAction = createAction<{ onComplete: OnError; isSystemAction?: boolean }>('auth/logOut')
export const deleteAccountAction = createAction<{ onComplete: OnError }>('auth/deleteAccount')
export const requestResetPasswordAction = createAction<{ email: string; onComplete: OnError }>(
  'auth/requestResetPassword',
)
export const validatePasswordResetTokenAction = createAction<{ token: string; onComplete: OnError }>(
  'auth/validatePasswordResetToken',
)
export const resetPasswordAction = createAction<{
  password: string
  passwordConfirmation: string
  token: string
  onComplete: OnError
}>('auth/resetPassword')
export const updatePasswordAction = createAction<{
  password: string
  passwordConfirmation: string
  onComplete: OnError
}>('auth/updatePassword')
export const updateUserAction = createAction<{ params: UserChanges; silent?: boolean; onComplete?: OnError }>(
  'auth/updateUser',
)
export const loadConnectedSocialProvidersAction = createAction('auth/loadConnectedSocialProviders')
export const connectSocialProviderAction = createAction<{
  provider: SocialAccountProvider
  extra?: { webAuthIdToken?: string }
  onComplete: OnError
}>('auth/connectSocialProvider')
export const disconnectSocialProviderAction = createAction<{
  provider: SocialAccountProvider
  onComplete: OnError
}>('auth/disconnectSocialProvider')
export const loadWrappedDataAction = createAction('auth/loadWrappedData')
export const saveTokenAction = createAction<{ token: string; source: string; isNewUser: boolean }>(
  'auth/saveToken',
)

// Results. Signing in and restoring an account clear the previous user's decks and activity.

export const validateTokenSucceededAction = createAction('auth/validateTokenSucceeded')
export const validateTokenFailedAction = createAction('auth/validateTokenFailed')
export const fetchSessionSucceededAction = createAction<{ token: string }>('auth/fetchSessionSucceeded')
export const fetchSessionFailedAction = createAction('auth/fetchSessionFailed')
export const logInGuestSucceededAction = createAction('auth/logInGuestSucceeded')
export const logInGuestFailedAction = createAction('auth/logInGuestFailed')
export const signInEmailSucceededAction = createAction('auth/signInEmailSucceeded')
export const signInEmailFailedAction = createAction('auth/signInEmailFailed')
export const signUpEmailSucceededAction = createAction('auth/signUpEmailSucceeded')
export const signUpEmailFailedAction = createAction('auth/signUpEmailFailed')
export const continueWithAppleSucceededAction = createAction('auth/continueWithAppleSucceeded')
export const continueWithAppleFailedAction = createAction('auth/continueWithAppleFailed')
export const continueWithGoogleSucceededAction = createAction('auth/continueWithGoogleSucceeded')
export const continueWithGoogleFailedAction = createAction('auth/continueWithGoogleFailed')
export const restoreUserSucceededAction = createAction('auth/restoreUserSucceeded')
export const restoreUserFailedAction = createAction('auth/restoreUserFailed')
export const logOutSucceededAction = createAction('auth/logOutSucceeded')
/**
 * Another user signs in without a sign-out before: clears the previous user's data. A guest's cards have moved to the
 * new account.
 */
export const anotherUserSignedInAction = createAction<{ wasGuest: boolean }>('auth/anotherUserSignedIn')
export const updateUserSucceededAction = createAction<{ user: User }>('auth/updateUserSucceeded')
export const updateUserFailedAction = createAction('auth/updateUserFailed')
export const saveTokenSucceededAction = createAction<{
  token: string
  source: TokenSource
  isNewUser?: boolean
}>('auth/saveTokenSucceeded')
export const saveExperimentsSucceededAction = createAction<{ experiments: UserExperiments }>(
  'auth/saveExperimentsSucceeded',
)
export const loadConnectedSocialProvidersSucceededAction = createAction<{
  connectedSocialProviders: SocialAccountProvider[]
}>('auth/loadConnectedSocialProvidersSucceeded')
export const loadConnectedSocialProvidersFailedAction = createAction<{ error: unknown }>(
  'auth/loadConnectedSocialProvidersFailed',
)
export const connectSocialProviderSucceededAction = createAction<{ provider: SocialAccountProvider }>(
  'auth/connectSocialProviderSucceeded',
)
export const connectSocialProviderFailedAction = createAction('auth/connectSocialProviderFailed')
export const disconnectSocialProviderSucceededAction = createAction<{ provider: SocialAccountProvider }>(
  'auth/disconnectSocialProviderSucceeded',
)
export const disconnectSocialProviderFailedAction = createAction('auth/disconnectSocialProviderFailed')
export const loadWrappedDataSucceededAction = createAction<{ wrappedData: WrappedData }>(
  'auth/loadWrappedDataSucceeded',
)
export const loadWrappedDataFailedAction = createAction('auth/loadWrappedDataFailed')
