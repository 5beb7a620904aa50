import type { ErrorHandler } from 'hono'
import type { ContentfulStatusCode } from 'hono/utils/http-status'
import { RequestError } from './RequestError.ts'
import type { ServiceEnvironment } from './ServiceContext.ts'
import { translate } from './Texts/translate.ts'

export const answerError: ErrorHandler<ServiceEnvironment> = (error, c) => {
  const answer = (title: string, body: string, status: ContentfulStatusCode) => {
    const language = c.req.header('APP-LANGUAGE')
    return c.json({ error: { title: translate(title, language), body: translate(body, language) } }, status)
  }
  if (error instanceof RequestError) return answer(error.title, error.body, error.status)
  console.error(`${c.req.method} ${c.req.routePath} failed`, error)
  return answer('Something went wrong', '', 500)
}
