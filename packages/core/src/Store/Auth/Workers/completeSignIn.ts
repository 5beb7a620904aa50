import type { APIResult } from '@core/API/types'
import { GenericError } from '@core/DesignSystem/Alert/GenericError'
import { LogError } from '@core/Services/CrashReporting/Log'
import type { ActionCreatorWithoutPayload } from '@reduxjs/toolkit'
import { put } from 'typed-redux-saga'
import { decodeTokenSafely } from '../decodeTokenSafely'
import { storeToken } from './tokenWorkers'

type SignIn = {
  result: APIResult<{ token: string; isNewUser?: boolean }>
  source: string
  isNewUser?: boolean
  succeeded: ActionCreatorWithoutPayload
  failed: ActionCreatorWithoutPayload
}

/**
 * Ends a sign-in of any kind. Only a token makes it a success: the succeeded action empties the decks of
 * whoever was there before. Gives the error, or nothing.
 */
export function* completeSignIn({ result, source, isNewUser = false, succeeded, failed }: SignIn) {
  const token = result.response?.data?.token
  if (!token || !decodeTokenSafely(token, 'saveToken', source)) {
    yield* put(failed())
    return result.error ?? GenericError
  }
  yield* put(succeeded())
  // Screens go on when the store holds the new user, not before.
  try {
    yield* storeToken({ token, source, isNewUser })
    return undefined
  } catch (error) {
    // A device that stores nothing. Whoever waits for the sign-in, as the start does, must hear of it.
    LogError(error, { prefix: source })
    return GenericError
  }
}
