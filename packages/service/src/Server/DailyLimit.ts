import { RequestError } from './RequestError.ts'

const HOUR = 60 * 60_000
const DAY = 24 * HOUR

/** Limits what costs the owner of the service, for each user and for all together: anybody can make many guests. */
export class DailyLimit {
  private readonly title: string
  private readonly forEach: number
  private readonly forAll: number
  /** Sorted by the beginning of the user's day. */
  private readonly days = new Map<number | 'all', { start: number; spent: number }>()

  /** The title is what a user reads who has reached it. */
  constructor(title: string, { forEach, forAll }: { forEach: number; forAll: number }) {
    this.title = title
    this.forEach = forEach
    this.forAll = forAll
  }

  /** Refuses a request that goes beyond the limit, and says when the next day begins. */
  check(userId: number, amount: number) {
    const limits = [
      [userId, this.forEach],
      ['all', this.forAll],
    ] as const
    for (const [key, limit] of limits) {
      const { start, spent } = this.getDay(key)
      if (spent + amount <= limit) continue
      const hours = Math.ceil((start + DAY - Date.now()) / HOUR)
      throw new RequestError(429, this.title, `You can go on in ${hours} h.`)
    }
  }

  add(userId: number, amount: number) {
    this.getDay(userId).spent += amount
    this.getDay('all').spent += amount
  }

  /** A day begins with the first request, in every time zone. */
  private getDay(key: number | 'all') {
    const now = Date.now()
    for (const [oldest, { start }] of this.days) {
      if (start + DAY > now) break
      this.days.delete(oldest)
    }
    const day = this.days.get(key) ?? { start: now, spent: 0 }
    this.days.set(key, day)
    return day
  }
}
