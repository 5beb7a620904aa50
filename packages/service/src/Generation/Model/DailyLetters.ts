import { RequestError } from '../../Server/RequestError.ts'

const HOUR = 60 * 60_000
const DAY = 24 * HOUR

/** Some 1,000 pages: the chapters of several courses, or a note rewritten every minute. */
const USUAL_LIMIT = 2_000_000

/** Limits what a language model reads and writes for each user in a day, since it costs money. */
export class DailyLetters {
  private readonly limit: number
  /** Sorted by the beginning of the user's day. */
  private readonly days = new Map<number, { start: number; letters: number }>()

  constructor(limit = USUAL_LIMIT) {
    this.limit = limit
  }

  /** Refuses a request that goes beyond the limit, and says when the next day begins. */
  check(userId: number, letters: number) {
    const { start, letters: spent } = this.getDay(userId)
    if (spent + letters <= this.limit) return
    const hours = Math.ceil((start + DAY - Date.now()) / HOUR)
    throw new RequestError(429, 'Daily limit of the language model reached', `You can go on in ${hours} h.`)
  }

  add(userId: number, letters: number) {
    this.getDay(userId).letters += letters
  }

  /** A day begins with the user's first request, in every time zone. */
  private getDay(userId: number) {
    const now = Date.now()
    for (const [id, { start }] of this.days) {
      if (start + DAY > now) break
      this.days.delete(id)
    }
    const day = this.days.get(userId) ?? { start: now, letters: 0 }
    this.days.set(userId, day)
    return day
  }
}
