import type { DatabaseSync } from 'node:sqlite'
import { getLanguage } from '../Server/getLanguage.ts'
import { getUser } from '../Server/getUser.ts'
import type { ServiceContext } from '../Server/ServiceContext.ts'

/** The user who studies, with their time and language. */
export interface Student {
  db: DatabaseSync
  userId: number
  /** Unix seconds. */
  now: number
  timezoneOffset: number
  /** The language of texts that come with the cards. */
  language: string
}

export function getStudent(c: ServiceContext): Student {
  const user = getUser(c)
  return {
    db: c.var.db,
    userId: user.id,
    now: c.var.now,
    timezoneOffset: user.timezone_offset,
    language: getLanguage(c),
  }
}
