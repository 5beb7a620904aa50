import type { ErrorHandler } from 'hono'
import { checkIsDiskFull } from '../Database/checkIsDiskFull.ts'
import { getLanguage } from './getLanguage.ts'
import { diskFull, RequestError } from './RequestError.ts'
import type { ServiceEnvironment } from './ServiceContext.ts'
import { translate } from './Texts/translate.ts'

export const answerError: ErrorHandler<ServiceEnvironment> = (error, c) => {
  if (error instanceof RequestError) {
    const { title, body, quote, status } = error
    const language = getLanguage(c)
    const text = [body && translate(body, language), quote].filter(Boolean).join('\n')
    return c.json({ error: { title: translate(title, language), body: text } }, status)
  }
  // A user who closes the page during a request is no fault of the service.
  if (error.message !== 'aborted') console.error(`${c.req.method} ${c.req.routePath} failed`, error)
  // A thread that writes a file has refused to fill the disk.
  const isRefused = Object(error.cause).status === 507
  const isFull = isRefused || checkIsDiskFull(error)
  return answerError(isFull ? diskFull() : new RequestError(500, 'Something went wrong'), c)
}
