import type { Struct } from 'superstruct'

export type APIResponse<Data = unknown> = {
  method: string
  /** The request's path, or its masked form where it has one. */
  logPath: string
  status: number
  /** Names in lower case. */
  headers: Record<string, string>
  data: Data
}

/** What every request resolves to: test `response` first, or `error` with `isAPIError`. */
export type APIResult<Data = unknown> =
  { response: APIResponse<Data>; error?: undefined } | { response?: undefined; error: Error }

export type FetchConfig = {
  /** Further attempts after the first, when no answer came. */
  retries: number
  /** Seconds for each attempt; 0 for no limit. */
  timeout: number
  /** Milliseconds. */
  delayBetweenRetries: number
  /** Stands for the path in logs and reports, when the path holds a secret or an id. */
  maskedPath?: string
}

export type RequestInitParameters = {
  method: 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE'
  /** JSON text. */
  body?: string
  headers?: Record<string, string>
}

export type RequestParameters<Data, Schema> = {
  /** Below the base address, without a slash at the start, with its query. */
  path: string
  requestInit: RequestInitParameters
  schema?: Struct<Data, Schema>
  config?: Partial<FetchConfig>
  /** Lets the pipeline itself tell the user that the service or the connection is down. */
  shouldShowAlertIfFailed?: boolean
  /** A 401 answer is a normal event for this request. */
  isExpectedUnauthorized?: boolean
}
