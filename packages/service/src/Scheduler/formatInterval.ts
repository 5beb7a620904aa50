const HOUR = 60
const DAY = 24 * HOUR

const round = (value: number) => String(Math.round(value * 10) / 10)

/** The short text under an answer button and in the review history: "15 min", "1.5 h", "12 d". */
export function formatInterval(minutes: number) {
  if (minutes < HOUR) return `${round(minutes)} min`
  if (minutes < DAY) return `${round(minutes / HOUR)} h`
  return `${round(minutes / DAY)} d`
}
