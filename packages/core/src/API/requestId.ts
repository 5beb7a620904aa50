import { generateUUID } from '@core/Platform/UUID'
import { DefaultHeaderKey } from './DefaultHeaders'
import type { RequestInitParameters } from './types'

let failedId: string | undefined

/**
 * The change after a failed one gets its id. If both are the same, the user tries again: the service may have made the
 * change, with only the answer lost, and must not import the same cards twice. A note or grade has an id of its own, but
 * ends this, too: an undo after another grade is a new change.
 */
function takeFailedId() {
  const id = failedId
  failedId = undefined
  return id
}

/** Called with the headers of each change that has failed. */
export function keepFailedId(headers: Record<string, string>) {
  const id = headers[DefaultHeaderKey.requestId]
  // Notes have their time as their id, and the app repeats them itself. Other changes may be made within the same second.
  if (id !== headers[DefaultHeaderKey.currentTime]) failedId = id
}

/**
 * An id by which the service recognises a repeated change. For notes that had to wait, it is the time at which they were
 * made. Grades bring their own.
 */
export function createRequestId({ method, headers }: RequestInitParameters): Record<string, string> {
  if (method === 'GET') return {}
  const id = takeFailedId()
  return { [DefaultHeaderKey.requestId]: headers?.[DefaultHeaderKey.currentTime] ?? id ?? generateUUID() }
}
