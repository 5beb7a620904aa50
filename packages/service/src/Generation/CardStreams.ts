import type { DatabaseSync } from 'node:sqlite'
import { transaction } from '../Database/transaction.ts'
import { loadEditableDeck } from '../Learning/StudyDeck.ts'
import { checkRoomForCards } from '../Notes/checkRoomForCards.ts'
import type { ChangeQueue } from '../Server/ChangeQueue.ts'
import { RequestError } from '../Server/RequestError.ts'
import type { CardMaker, CardRequest, MadeCard } from './CardMaker.ts'
import { listFronts, saveCard } from './saveCards.ts'

export type StreamRow = {
  id: string
  user_id: number
  deck_id: number
  job_id: number
  request: string
  is_running: number
  created_at: number
}

/** How long a request for news waits for the next card. */
const LONGEST_WAIT_MS = 25_000
/** Until streams that a full disk has stopped go on. */
const PAUSE = 60_000

/** Makes cards one by one while people look through the first of them. Each is kept as soon as it is made. */
export class CardStreams {
  private readonly db: DatabaseSync
  private readonly runChange: ChangeQueue
  private readonly maker: CardMaker
  private readonly running = new Map<string, AbortController>()
  private readonly waiting = new Map<string, Set<() => void>>()
  /** How many cards the last answer had. */
  private readonly toldCounts = new Map<string, number>()
  private timer: NodeJS.Timeout | undefined

  constructor(db: DatabaseSync, runChange: ChangeQueue, maker: CardMaker) {
    this.db = db
    this.runChange = runChange
    this.maker = maker
  }

  /** Called whenever a stream was added, and at the start: one that was interrupted goes on with the cards it lacks. */
  async wake() {
    // The change that adds a stream is ahead in the queue, so its row stands when this one looks.
    const rows = await this.runChange(() =>
      this.db.prepare('SELECT * FROM card_streams WHERE is_running = 1').all(),
    )
    for (const row of rows as StreamRow[]) {
      if (!this.running.has(row.id)) this.run(row).catch(error => this.pause(error))
    }
  }

  /** A full disk takes not even the note that a stream has ended: people would see it run for good. */
  private pause(error: unknown) {
    console.error('The streams of cards have stopped', error)
    clearTimeout(this.timer)
    this.timer = setTimeout(() => this.wake(), PAUSE).unref()
  }

  /** Ends at once. What is being made is thrown away. */
  stop() {
    clearTimeout(this.timer)
    for (const controller of this.running.values()) controller.abort()
  }

  cancel(id: string) {
    this.running.get(id)?.abort()
    this.tell(id)
  }

  /** Waits a while for other cards than in the last answer, or the end: people see new cards as soon as they are made. */
  async waitForNews(id: string, countNotes: () => number) {
    if (this.running.has(id) && countNotes() === (this.toldCounts.get(id) ?? 0)) {
      await new Promise<void>(resolve => {
        const listeners = this.waiting.get(id) ?? new Set()
        this.waiting.set(id, listeners.add(resolve))
        setTimeout(resolve, LONGEST_WAIT_MS).unref()
      })
    }
    if (this.running.has(id)) this.toldCounts.set(id, countNotes())
  }

  private tell(id: string) {
    for (const listener of this.waiting.get(id) ?? []) listener()
    this.waiting.delete(id)
  }

  private async run(row: StreamRow) {
    const controller = new AbortController()
    this.running.set(row.id, controller)
    let failure: RequestError | undefined
    try {
      // Changes nothing, but fails on a full disk: each try would pay a language model for cards that can't be kept.
      await this.runChange(() =>
        this.db.prepare(`UPDATE jobs SET data = data || ' ' WHERE id = ?`).run(row.job_id),
      )
      const { count, ...order } = JSON.parse(row.request)
      const left = count - this.countMade(row)
      const request: CardRequest = { ...order, count: left, known: listFronts(this.db, row.deck_id) }
      for await (const card of this.maker.makeCards(request, controller.signal)) {
        const isWanted = await this.runChange(() => transaction(this.db, () => this.add(row.id, card)))
        if (!isWanted) break
        this.tell(row.id)
      }
    } catch (error) {
      // The cards that came before it stay, and the app tells why there are no more.
      if (error instanceof RequestError) failure = error
      else if (!controller.signal.aborted) {
        console.error('A stream of cards failed', error)
        failure = new RequestError(500, 'Something went wrong', 'Please try again.')
      }
    } finally {
      await this.finish(row, controller.signal.aborted, failure)
    }
  }

  /** Before the service was started anew. */
  private countMade({ job_id }: StreamRow) {
    return Number(this.db.prepare('SELECT processed FROM jobs WHERE id = ?').get(job_id)?.processed)
  }

  /** False when the stream was cancelled or its deck is gone. One that is full, or closed to the user by now, is refused. */
  private add(id: string, card: MadeCard) {
    // Read anew each time: a guest may have signed in to an account, which has the deck now.
    const row = this.db.prepare('SELECT * FROM card_streams WHERE id = ? AND is_running = 1').get(id)
    if (!row) return false
    const { user_id: userId, deck_id: deckId, created_at: now, job_id: jobId } = row as StreamRow
    checkRoomForCards(this.db, userId, loadEditableDeck(this.db, userId, deckId), 1)
    const noteId = saveCard(this.db, { userId, deckId, card, now })
    this.db.prepare('INSERT INTO card_stream_notes (note_id, stream_id) VALUES (?, ?)').run(noteId, id)
    this.db.prepare('UPDATE jobs SET processed = processed + 1, total = total + 1 WHERE id = ?').run(jobId)
    return true
  }

  private async finish(row: StreamRow, isStopped: boolean, failure?: RequestError) {
    try {
      // A service that stops leaves its streams running, for its next start.
      if (!isStopped) await this.runChange(() => transaction(this.db, () => endStream(this.db, row, failure)))
    } finally {
      this.running.delete(row.id)
      this.toldCounts.delete(row.id)
      this.tell(row.id)
    }
  }
}

/** The app hears of the failure with the end of the job. */
export function endStream(
  db: DatabaseSync,
  { id, job_id }: Pick<StreamRow, 'id' | 'job_id'>,
  failure?: RequestError,
) {
  const data = failure ? { title: failure.title, body: failure.body } : null
  db.prepare(`UPDATE card_streams SET is_running = 0, request = '' WHERE id = ?`).run(id)
  db.prepare(`UPDATE jobs SET status = 'done', data = ? WHERE id = ?`).run(JSON.stringify(data), job_id)
}
