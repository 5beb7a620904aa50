import type { ErrorHandler } from 'hono'
import type { ContentfulStatusCode } from 'hono/utils/http-status'
import { translateError } from './ErrorTexts/translateError.ts'
import { RequestError } from './RequestError.ts'
import type { ServiceEnvironment } from './ServiceContext.ts'

export const answerError: ErrorHandler<ServiceEnvironment> = (error, c) => {
  const answer = (title: string, body: string, status: ContentfulStatusCode) => {
    const language = c.req.header('APP-LANGUAGE')
    return c.json(
      { error: { title: translateError(title, language), body: translateError(body, language) } },
      status,
    )
  }
  if (error instanceof RequestError) return answer(error.title, error.body, error.status)
  console.error(`${c.req.method} ${c.req.routePath} failed`, error)
  return answer('Something went wrong', '', 500)
}
