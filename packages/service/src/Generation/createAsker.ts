import { getUser } from '../Server/getUser.ts'
import type { ServiceContext } from '../Server/ServiceContext.ts'
import { createTimeLimit } from './createTimeLimit.ts'
import type { Asker } from './Turns.ts'

/** The app gives up after two minutes and asks again. It gets what there is before. */
const LONGEST_MS = 100_000

/** Comes when the one who asked has gone, with the error that the service passes over. */
export function getClosing({ req }: ServiceContext): AbortSignal {
  const closing = new AbortController()
  req.raw.signal.addEventListener('abort', () => closing.abort(new Error('aborted')))
  return closing.signal
}

/** The user of a request, who waits until the app gives up or the signal comes. */
export const createAsker = (c: ServiceContext, closing = getClosing(c)): Asker => ({
  userId: getUser(c).id,
  signal: AbortSignal.any([closing, createTimeLimit(LONGEST_MS)]),
})
