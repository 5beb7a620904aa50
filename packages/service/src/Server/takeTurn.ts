import type { MiddlewareHandler } from 'hono'
import type { ServiceEnvironment } from './ServiceContext.ts'

/**
 * The handlers that follow are one change: done whole or not at all, even when the process is killed. Changes run one
 * after the other, so nothing slow may follow. A GET that writes names this before its handler.
 */
export const takeTurn: MiddlewareHandler<ServiceEnvironment> = (c, next) => {
  const { db: reader, runChange } = c.var
  return runChange(async db => {
    c.set('db', db)
    c.set('runChange', async change => change(db))
    try {
      db.exec('BEGIN IMMEDIATE')
      await next()
      if (c.res.ok) db.exec('COMMIT')
    } finally {
      if (db.isTransaction) db.exec('ROLLBACK')
      c.set('db', reader)
      c.set('runChange', runChange)
    }
  })
}
