import type { RequestInitParameters } from './types'

/** A request that sends a value as JSON. */
export const withBody = (
  method: Exclude<RequestInitParameters['method'], 'GET'>,
  body: unknown,
): RequestInitParameters => ({ method, body: JSON.stringify(body) })
