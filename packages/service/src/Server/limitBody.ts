import type { MiddlewareHandler } from 'hono'
import { bodyLimit } from 'hono/body-limit'
import { RequestError } from './RequestError.ts'
import type { ServiceContext, ServiceEnvironment } from './ServiceContext.ts'

const createLimit = (maxSize: number, refuse: () => RequestError) =>
  bodyLimit({
    maxSize,
    onError: () => {
      throw refuse()
    },
  })

const tooLarge = () => new RequestError(413, 'This is too large')

/** Room for a picture of 20 MB as base64. Deck files have a limit of their own. */
const forFiles = createLimit(32 * 1024 * 1024, tooLarge)
/** Pictures, and texts that cards are made from. */
const BRINGS_FILE = /^\/api\/(card_attachments|users|ai|notes\/ai_\w+)\b/
/** Room for the longest note as it was and as it is now. */
const forUsers = createLimit(6 * 1024 * 1024, tooLarge)
/** People who are not signed in send little more than an address and a password. */
const forStrangers = createLimit(64 * 1024, tooLarge)
/** Their token is good for nothing, which the app has to hear. */
const forSignedOut = createLimit(64 * 1024, () => new RequestError(401, 'Please sign in again'))

/** A session whose token must be renewed is still that of a user. */
function chooseLimit({ req, var: { session } }: ServiceContext) {
  if (session) return BRINGS_FILE.test(req.path) ? forFiles : forUsers
  return req.header('Authorization') ? forSignedOut : forStrangers
}

/** Only who is known may send much. Stands behind "identifyUser". */
export const limitBody: MiddlewareHandler<ServiceEnvironment> = (c, next) => chooseLimit(c)(c, next)
