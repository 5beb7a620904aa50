import type { ErrorHandler } from 'hono'
import type { ContentfulStatusCode } from 'hono/utils/http-status'
import { checkIsDiskFull } from '../Database/checkIsDiskFull.ts'
import { getLanguage } from './getLanguage.ts'
import { diskFull, RequestError } from './RequestError.ts'
import type { ServiceEnvironment } from './ServiceContext.ts'
import { translate } from './Texts/translate.ts'

export const answerError: ErrorHandler<ServiceEnvironment> = (error, c) => {
  const answer = (title: string, body: string, status: ContentfulStatusCode, quote = '') => {
    const language = getLanguage(c)
    const text = [translate(body, language), quote].filter(Boolean).join('\n')
    return c.json({ error: { title: translate(title, language), body: text } }, status)
  }
  if (error instanceof RequestError) return answer(error.title, error.body, error.status, error.quote)
  // A user who closes the page during a request is no fault of the service.
  if (error.message !== 'aborted') console.error(`${c.req.method} ${c.req.routePath} failed`, error)
  // A thread that writes a file has refused to fill the disk.
  const isRefused = Object(error.cause).status === 507
  return isRefused || checkIsDiskFull(error)
    ? answerError(diskFull(), c)
    : answer('Something went wrong', '', 500)
}
