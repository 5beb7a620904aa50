import { generateUUID } from '@core/Platform/UUID'
import { DefaultHeaderKey, getDefaultHeaders } from './DefaultHeaders'
import type { RequestInitParameters } from './types'

let failedId: string | undefined

/**
 * The change after a failed one gets its id. If both are the same, the user tries again: the service may have made the
 * change, with only the answer lost, and must not import the same cards twice.
 */
function takeFailedId() {
  const id = failedId
  failedId = undefined
  return id
}

/** Called for each grade: the same undo as before then takes back another one. */
export function forgetFailedId() {
  failedId = undefined
}

/** Called with the headers of each change that has failed. */
export function keepFailedId(headers: Record<string, string>) {
  const id = headers[DefaultHeaderKey.requestId]
  // What the app sends by itself has an id that begins with its time.
  if (!id?.startsWith(String(headers[DefaultHeaderKey.currentTime]))) failedId = id
}

/**
 * An id by which the service recognises a repeated change. For notes that had to wait, it is the time at which they were
 * made. Grades bring their own.
 */
export const createRequestId = ({ method, headers }: RequestInitParameters) =>
  method !== 'GET' && {
    [DefaultHeaderKey.requestId]: headers?.[DefaultHeaderKey.currentTime] ?? takeFailedId() ?? generateUUID(),
  }

/**
 * For requests that the app sends by itself when the connection returns: the id of a failed change waits for the user's
 * next try.
 */
export function createOwnHeaders() {
  const time = getDefaultHeaders()[DefaultHeaderKey.currentTime] ?? ''
  return { [DefaultHeaderKey.currentTime]: time, [DefaultHeaderKey.requestId]: `${time}-${generateUUID()}` }
}
