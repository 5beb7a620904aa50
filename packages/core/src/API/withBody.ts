import type { RequestInitParameters } from './types'

/** Creates the settings of a request with a JSON body. */
export const withBody = (
  method: Exclude<RequestInitParameters['method'], 'GET'>,
  body: unknown,
): RequestInitParameters => ({ method, body: JSON.stringify(body) })
