import { callAPI } from '@core/API/callAPI'
import { SocialAccountProvider } from '@core/Models/User'
import { callAPIUntilCurrent } from '@core/Store/Utils/callAPIUntilCurrent'
import { isAnyOf } from '@reduxjs/toolkit'
import { call, put } from 'typed-redux-saga'
import {
  type connectSocialProviderAction,
  connectSocialProviderFailedAction,
  connectSocialProviderSucceededAction,
  type disconnectSocialProviderAction,
  disconnectSocialProviderFailedAction,
  disconnectSocialProviderSucceededAction,
  loadConnectedSocialProvidersFailedAction,
  loadConnectedSocialProvidersSucceededAction,
} from '../AuthActions'
import { AuthAPI } from '../AuthAPI'
import { AuthProvidersAPI } from '../AuthProvidersAPI'
import { performAppleAuth } from '../performAppleAuth'
import { performGoogleAuth } from '../performGoogleAuth'

const checkIsListChange = isAnyOf(
  connectSocialProviderSucceededAction,
  disconnectSocialProviderSucceededAction,
)

export function* loadConnectedSocialProvidersWorker() {
  const { response, error } = yield* callAPIUntilCurrent(AuthProvidersAPI.getProviders, checkIsListChange)
  yield* put(
    response
      ? loadConnectedSocialProvidersSucceededAction({ connectedSocialProviders: response.data })
      : loadConnectedSocialProvidersFailedAction({ error }),
  )
}

/** `isCancelled` means that the user closed the provider's dialog. */
type Connection = { error?: Error; isCancelled?: boolean }

function* connectApple(): Generator<unknown, Connection> {
  const { data, error } = yield* call(performAppleAuth)
  if (!data) return { error, isCancelled: !error }
  const { user, authorizationCode, identityToken, name } = data
  return yield* callAPI(AuthAPI.authWithApple, user, authorizationCode, identityToken, name)
}

function* connectGoogle(webAuthIdToken: string | undefined): Generator<unknown, Connection> {
  const { data, error } = yield* call(performGoogleAuth, webAuthIdToken)
  if (!data) return { error, isCancelled: !error }
  return yield* callAPI(webAuthIdToken ? AuthAPI.authWithGoogleWeb : AuthAPI.authWithGoogle, data.idToken)
}

export function* connectSocialProviderWorker({ payload }: ReturnType<typeof connectSocialProviderAction>) {
  const { provider, extra, onComplete } = payload
  const isApple = provider === SocialAccountProvider.Apple
  const { error, isCancelled } = yield* isApple ? connectApple() : connectGoogle(extra?.webAuthIdToken)
  if (!isCancelled) {
    yield* put(
      error ? connectSocialProviderFailedAction() : connectSocialProviderSucceededAction({ provider }),
    )
  }
  onComplete(error)
}

export function* disconnectSocialProviderWorker({
  payload: { provider, onComplete },
}: ReturnType<typeof disconnectSocialProviderAction>) {
  const { error } = yield* callAPI(AuthProvidersAPI.deleteProvider, provider)
  yield* put(
    error ? disconnectSocialProviderFailedAction() : disconnectSocialProviderSucceededAction({ provider }),
  )
  onComplete(error)
}
