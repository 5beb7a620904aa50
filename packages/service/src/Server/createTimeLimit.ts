import { RequestError } from './RequestError.ts'

const tookTooLong = () => new RequestError(422, 'This took too long', 'Please try a shorter text.')

/** Like `AbortSignal.timeout`, with a reason for the user. */
export function createTimeLimit(milliseconds: number, reason = tookTooLong()): AbortSignal {
  const controller = new AbortController()
  setTimeout(() => controller.abort(reason), milliseconds).unref()
  return controller.signal
}
