import type { ContentfulStatusCode } from 'hono/utils/http-status'

/** A refusal that the user reads: the app shows both texts. Throw it anywhere while answering a request. */
export class RequestError extends Error {
  readonly status: ContentfulStatusCode
  readonly title: string
  readonly body: string
  /** The user's own words, shown below the body. */
  readonly quote: string

  constructor(status: ContentfulStatusCode, title: string, body = '', quote = '') {
    super(title)
    this.status = status
    this.title = title
    this.body = body
    this.quote = quote
  }
}

/** For records that do not exist or belong to another user: the answer must not tell which. */
export const notFound = (what: string) => new RequestError(404, `This ${what} could not be found`)
/** Only for a missing or refused token: the app signs out on it. */
export const signedOut = () => new RequestError(401, 'Please sign in again')
export const forbidden = (body = '') => new RequestError(403, 'You are not allowed to do this', body)
export const diskFull = () =>
  new RequestError(
    507,
    'The storage of this service is full',
    'Please tell the person who looks after this service.',
  )
export const tooManyAttempts = () =>
  new RequestError(429, 'These were many attempts', 'Please wait a minute and try again.')
