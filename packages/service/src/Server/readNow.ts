import { getTime } from './getTime.ts'
import type { ServiceContext } from './ServiceContext.ts'

const DAY = 24 * 60 * 60
/** Grades wait on a device without a connection, and come with the time at which they were given. */
const LONGEST_DELAY = 60 * DAY
const LARGEST_LEAD = 10 * 60

/**
 * When the request was made, by the device's clock. One that is far off is passed over: cards would be put away until
 * a day that it alone believes in. Testers say openly by how many days they have moved the time.
 */
export function readNow(c: ServiceContext): number {
  const shift = Number(c.req.header('TIME-SHIFT-DAYS')) || 0
  const shiftSeconds = Number.isInteger(shift) && Math.abs(shift) < 100_000 ? shift * DAY : 0
  const own = getTime()
  const told = Number(c.req.header('CURRENT-TIME')) - shiftSeconds
  const isLikely = Number.isInteger(told) && told > own - LONGEST_DELAY && told < own + LARGEST_LEAD
  return Math.max(0, (isLikely ? told : own) + shiftSeconds)
}
