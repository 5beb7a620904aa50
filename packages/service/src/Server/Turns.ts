import { RequestError, tooManyAttempts } from './RequestError.ts'

/** A user who waits for something until the signal aborts. */
export interface Asker {
  userId: number
  signal: AbortSignal
  /** Waits for as long as it takes. Others are refused at once when it would take too long. */
  isPatient?: boolean
}

interface Turn {
  userId: number
  start: () => void
}

interface Limits {
  atOnce: number
  /** Turns at once for one user. */
  forEach: number
  /** With more users ahead, a turn would come after the app has given up. Unset where all are patient. */
  mostUsers?: number
}

/** More than users ask for by hand. */
const MOST_FOR_EACH = 10

const tooManyPeople = () => new RequestError(429, 'Many people are waiting, please try again')

/** Refuses a user when too much is waiting, given the user of each waiting turn. */
export function checkRoom(waitingIds: readonly number[], userId: number, mostUsers = Infinity) {
  if (waitingIds.filter(id => id === userId).length >= MOST_FOR_EACH) {
    throw tooManyAttempts()
  }
  if (new Set(waitingIds).size >= mostUsers) throw tooManyPeople()
}

/** Runs a few things at a time. Users take turns, so one with many requests does not hold up the others. */
export class Turns {
  private readonly limits: Limits
  private readonly running: number[] = []
  private waiting: Turn[] = []
  /** Users with a running or waiting turn, sorted by their latest one. */
  private served: number[] = []

  constructor(limits: Limits) {
    this.limits = limits
  }

  /** Does the work in a turn of its own. */
  async run<Result>(asker: Asker, work: () => Promise<Result>): Promise<Result> {
    const endTurn = await this.take(asker)
    try {
      return await work()
    } finally {
      endTurn()
    }
  }

  /** Returns the function that ends the turn. */
  async take({ userId, signal, isPatient }: Asker): Promise<() => void> {
    signal.throwIfAborted()
    if (!isPatient) {
      const waitingIds = this.waiting.map(turn => turn.userId)
      checkRoom(waitingIds, userId, this.limits.mostUsers)
    }
    const { promise, resolve, reject } = Promise.withResolvers<void>()
    const turn = { userId, start: resolve }
    const leave = () => {
      this.waiting = this.waiting.filter(other => other !== turn)
      reject(tooManyPeople())
    }
    signal.addEventListener('abort', leave)
    this.waiting.push(turn)
    this.startNext()
    await promise.finally(() => signal.removeEventListener('abort', leave))
    return () => {
      this.running.splice(this.running.indexOf(userId), 1)
      this.startNext()
    }
  }

  /** Users without a turn so far come first, then those whose last turn is longest ago. */
  private startNext() {
    if (this.running.length >= this.limits.atOnce) return
    const countRunning = (userId: number) => this.running.filter(id => id === userId).length
    const [next] = this.waiting
      .filter(({ userId }) => countRunning(userId) < this.limits.forEach)
      .sort((a, b) => this.served.indexOf(a.userId) - this.served.indexOf(b.userId))
    if (!next) return
    this.waiting = this.waiting.filter(turn => turn !== next)
    this.running.push(next.userId)
    const checkIsHere = (id: number) =>
      this.running.includes(id) || this.waiting.some(turn => turn.userId === id)
    this.served = [...this.served.filter(id => id !== next.userId && checkIsHere(id)), next.userId]
    next.start()
  }
}
