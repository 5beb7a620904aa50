import type { ErrorHandler } from 'hono'
import { RequestError } from './RequestError.ts'
import type { ServiceEnvironment } from './ServiceContext.ts'

export const answerError: ErrorHandler<ServiceEnvironment> = (error, c) => {
  if (error instanceof RequestError) {
    return c.json({ error: { title: error.title, body: error.body } }, error.status)
  }
  console.error(`${c.req.method} ${c.req.routePath} failed`, error)
  return c.json({ error: { title: 'Something went wrong', body: '' } }, 500)
}
