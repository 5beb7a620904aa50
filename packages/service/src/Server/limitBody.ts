import type { MiddlewareHandler } from 'hono'
import { bodyLimit } from 'hono/body-limit'
import { limitLargeBody } from './limitLargeBody.ts'
import { RequestError, signedOut } from './RequestError.ts'
import type { ServiceContext, ServiceEnvironment } from './ServiceContext.ts'

const createLimit = (maxSize: number, refuse: () => RequestError): MiddlewareHandler<ServiceEnvironment> =>
  bodyLimit({
    maxSize,
    onError: () => {
      throw refuse()
    },
  })

const tooLarge = () => new RequestError(413, 'This is too large')

/** Room for a picture of 20 MB as base64. Deck files have a limit of their own. */
const forFiles = limitLargeBody(32 * 1024 * 1024, tooLarge)
/** Requests with pictures or tables, or with texts that cards are made from. */
const BRINGS_FILE = /^\/api\/(card_attachments|users|ai|notes\/ai_\w+|deck_imports\/table_text)\b/
/** Room for the longest note as it was and as it is now. */
const forUsers = limitLargeBody(6 * 1024 * 1024, tooLarge)
/** Users who are not signed in send little more than an address and a password. */
export const limitForStrangers = createLimit(64 * 1024, tooLarge)
/** The app has to hear that its token is no longer valid. */
const forSignedOut = createLimit(64 * 1024, signedOut)

/** The service keeps the newest 500 of all users, so none may be large. */
const CRASH_REPORTS = '/api/crash_reports'

/** A session counts even when its token must be renewed. */
function chooseLimit({ req, var: { session } }: ServiceContext) {
  if (req.path === CRASH_REPORTS) return limitForStrangers
  if (session) return BRINGS_FILE.test(req.path) ? forFiles : forUsers
  return req.header('Authorization') ? forSignedOut : limitForStrangers
}

/** Only signed-in users may send much. Registered after "identifyUser". */
export const limitBody: MiddlewareHandler<ServiceEnvironment> = (c, next) => chooseLimit(c)(c, next)
