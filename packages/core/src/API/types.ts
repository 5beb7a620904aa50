import type { Struct } from 'superstruct'

export type APIResponse<Data = unknown> = {
  method: string
  /** The request's path, or its masked form. */
  logPath: string
  status: number
  /** With names in lower case. */
  headers: Record<string, string>
  data: Data
}

/** The result of every request: check `response` first, or `error` with `isAPIError`. */
export type APIResult<Data = unknown> =
  { response: APIResponse<Data>; error?: undefined } | { response?: undefined; error: Error }

export type FetchConfig = {
  /** How often the request is sent again while it gets no answer. `promiseWithRetry` says when. */
  retries: number
  /** Seconds for each attempt; 0 for no limit. */
  timeout: number
  /** Replaces a path with secrets or ids in logs and reports. */
  maskedPath?: string
}

export type RequestInitParameters = {
  method: 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE'
  /** JSON text. */
  body?: string
  headers?: Record<string, string>
}

export type RequestParameters<Data, Schema> = {
  /** Relative to the base address, without a leading slash, and with the query. */
  path: string
  requestInit: RequestInitParameters
  schema?: Struct<Data, Schema>
  config?: Partial<FetchConfig>
  /** Shows an alert if the service or the connection is down. */
  shouldShowAlertIfFailed?: boolean
  /** True if a 401 is part of normal use for this request. */
  isExpectedUnauthorized?: boolean
}
