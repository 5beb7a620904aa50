import type { ServiceTexts } from '../Server/Texts/de.ts'
import { translate } from '../Server/Texts/translate.ts'

const HOUR = 60
const DAY = 24 * HOUR

/** The short text under an answer button and in the review history: "15 min", "1.5 h", "12 d". */
export function formatInterval(minutes: number, language = 'en') {
  const write = (text: keyof ServiceTexts, count: number) =>
    translate(text, language).replace(
      '#',
      count.toLocaleString(language, { maximumFractionDigits: 1, useGrouping: false }),
    )
  if (minutes < HOUR) return write('# min', minutes)
  if (minutes < DAY) return write('# h', minutes / HOUR)
  return write('# d', minutes / DAY)
}
