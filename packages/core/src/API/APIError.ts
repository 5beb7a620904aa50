type APIErrorFields = {
  title?: string
  message?: string
  status?: number
  headers?: Record<string, string>
  data?: unknown
  isInternal?: boolean
}

/** The service answered with an error or with unusable data. */
export class APIError extends Error {
  status: number
  headers: Record<string, string>
  data: unknown
  /** True if the title and message are for the user. Such errors are not reported as faults. */
  isInternal: boolean
  /** True for a 401 that is part of normal use. */
  isExpectedUnauthorized = false
  /** True for a 401 of a sign-in form: the credentials are wrong, not the session. */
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

/** Any object with a status counts, so that errors of other sources are included. */
export function isAPIError(value: unknown): value is APIError {
  return typeof value === 'object' && value !== null && 'status' in value
}

/** True if the service refused the request, but not for outages and lost connections. */
export const checkIsRefusal = (error: unknown): error is APIError =>
  isAPIError(error) && error.status >= 400 && error.status < 500

/** True if the service has no such record, or keeps it from this user. */
export const checkIsMissing = (error: unknown): error is APIError => isAPIError(error) && error.status === 404

/** True if the request would have overwritten or deleted another person's changes. */
export const checkIsConflict = (error: unknown): error is APIError =>
  isAPIError(error) && error.status === 409

/** Whether the error is reported as a fault. Messages for users, outages and expired sessions are not. */
export function shouldCaptureAPIError(error: APIError) {
  return !error.isInternal && error.status < 500 && error.status !== 401
}
