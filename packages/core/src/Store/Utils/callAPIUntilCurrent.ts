import { callAPI } from '@core/API/callAPI'
import type { APIResult } from '@core/API/types'
import { race, take } from 'typed-redux-saga'

/**
 * For answers that replace data in the store. If the user changes the same data during the request, the answer would
 * undo that change, so the request is repeated.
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
