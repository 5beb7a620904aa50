type APIErrorFields = {
  title?: string
  message?: string
  status?: number
  headers?: Record<string, string>
  data?: unknown
  isInternal?: boolean
}

/** The service answered, but not with what the request asked for. */
export class APIError extends Error {
  status: number
  headers: Record<string, string>
  data: unknown
  /** The service's own words for the user; no fault to report. */
  isInternal: boolean
  /** Set for a 401 that is a normal event. */
  isExpectedUnauthorized = false
  /** Set for a 401 to a sign-in form: the credentials are wrong, not the session. */
  isRefusedSignIn = false
  title: string

  constructor({
    title = '',
    message = '',
    status = 0,
    headers = {},
    data,
    isInternal = false,
  }: APIErrorFields = {}) {
    super(message)
    this.name = 'APIError'
    this.status = status
    this.headers = headers
    this.data = data
    this.isInternal = isInternal
    this.title = title
  }
}

/** Anything with a status counts, so that errors of other sources can take part. */
export function isAPIError(value: unknown): value is APIError {
  return typeof value === 'object' && value !== null && 'status' in value
}

/** The service answered that it will not do this. An outage and a lost connection are no refusals. */
export const checkIsRefusal = (error: unknown): error is APIError =>
  isAPIError(error) && error.status >= 400 && error.status < 500

/** The service would have had to overwrite or delete what somebody else has written since. */
export const checkIsConflict = (error: unknown): error is APIError =>
  isAPIError(error) && error.status === 409

/** Only these are reported; the others are the service's words, an outage or the end of a session. */
export function shouldCaptureAPIError(error: APIError) {
  return !error.isInternal && error.status < 500 && error.status !== 401
}
