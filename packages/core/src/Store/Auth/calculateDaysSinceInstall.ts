const DAY = 24 * 60 * 60 * 1000

/** From noon to noon, a day that is an hour shorter or longer still counts as one. */
const getNoon = (time: number) => new Date(time).setHours(12, 0, 0, 0)

/** Whole calendar days of the device's time zone, however few hours they hold. */
export const calculateDaysSinceInstall = (createdAt: number, now = Date.now()) =>
  Math.round((getNoon(now) - getNoon(createdAt)) / DAY)
