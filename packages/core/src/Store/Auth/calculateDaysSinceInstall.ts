import dayjs from 'dayjs'

/** Whole calendar days of the device's time zone, however few hours they hold. */
export function calculateDaysSinceInstall(createdAt: number, now = Date.now()): number {
  // Noon to noon: a day that is an hour shorter or longer still counts as one.
  const created = dayjs(createdAt).startOf('day').add(12, 'hour')
  const today = dayjs(now).startOf('day').add(12, 'hour')
  return Math.round(today.diff(created, 'day', true))
}
