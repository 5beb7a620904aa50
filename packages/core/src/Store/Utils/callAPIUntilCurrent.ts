import { callAPI } from '@core/API/callAPI'
import type { APIResult } from '@core/API/types'
import { race, take } from 'typed-redux-saga'

/**
 * For an answer that replaces what the store holds. When the user changes the same thing while the answer is on
 * its way, it would take the change back, so it is asked for again.
 */
export function* callAPIUntilCurrent<Data>(
  request: () => Promise<APIResult<Data>>,
  checkIsChange: (action: unknown) => boolean,
): Generator<unknown, APIResult<Data>> {
  while (true) {
    const { result } = yield* race({ result: callAPI(request), change: take(checkIsChange) })
    if (result) return result
  }
}
