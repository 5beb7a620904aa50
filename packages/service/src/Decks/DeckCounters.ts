import type { DatabaseSync } from 'node:sqlite'
import { DAY_SECONDS, getDay, getDayStart } from '../Scheduler/Day.ts'

/**
 * How many cards a deck holds for one user, without the decks nested in it. Read from `card_counts`, which
 * triggers keep (`Cards/studyTables.ts`): moving, copying or deleting cards needs no further step.
 *
 * For deck records: `loadDeckCounters` once for all decks of the answer, `sumDeckCounters` over each tree, then
 * `limitToday` (`Scheduler/limitToday.ts`) with the root deck's limits for what is left today.
 */
export interface DeckCounters {
  /** Frozen cards included. */
  total: number
  frozen: number
  new: number
  learning: number
  graduated: number
  studyAgain: number
  gotIt: number
  learningDue: number
  /** Learning cards last studied before today and due by tonight, such as ten minutes after 23:55. */
  learningLeft: number
  graduatedDue: number
  /** The next card that is not due yet, in unix seconds. */
  nextDueAt: number | null
  studiedToday: number
  newStudiedToday: number
}

const NO_CARDS: DeckCounters = {
  total: 0,
  frozen: 0,
  new: 0,
  learning: 0,
  graduated: 0,
  studyAgain: 0,
  gotIt: 0,
  learningDue: 0,
  learningLeft: 0,
  graduatedDue: 0,
  nextDueAt: null,
  studiedToday: 0,
  newStudiedToday: 0,
}

const FIELDS = {
  new: 'new',
  learning: 'learning',
  graduated: 'graduated',
  study_again: 'studyAgain',
  got_it: 'gotIt',
} as const

const isState = (state: unknown): state is keyof typeof FIELDS => typeof state === 'string' && state in FIELDS

/** `now` is in unix seconds, and "today" the user's calendar day then. Every given deck gets an entry. */
export function loadDeckCounters(
  db: DatabaseSync,
  userId: number,
  deckIds: readonly number[],
  now: number,
  timezoneOffset: number,
): Map<number, DeckCounters> {
  const counters = new Map(deckIds.map(id => [id, { ...NO_CARDS }]))
  const ids = JSON.stringify(deckIds)
  const rows = db
    .prepare(`
      SELECT deck_id, status, state, sum(count) AS count,
        sum(count) FILTER (WHERE due_at <= :now) AS due, min(due_at) FILTER (WHERE due_at > :now) AS next
      FROM card_counts
      WHERE user_id = :user AND deck_id IN (SELECT value FROM json_each(:ids)) AND status <> 'removed'
      GROUP BY deck_id, status, state`)
    .all({ user: userId, ids, now })
  for (const { deck_id, status, state, count, due, next } of rows) {
    const deck = counters.get(Number(deck_id))
    if (!deck || !isState(state)) continue
    deck.total += Number(count)
    if (status === 'frozen') {
      deck.frozen += Number(count)
      continue
    }
    deck[FIELDS[state]] += Number(count)
    if (state === 'learning') deck.learningDue += Number(due)
    if (state === 'graduated') deck.graduatedDue += Number(due)
    if (next !== null) deck.nextDueAt = Math.min(deck.nextDueAt ?? Number(next), Number(next))
  }

  const today = getDayStart(now, timezoneOffset)
  const left = db
    .prepare(`
      SELECT deck_id, count(*) AS cards FROM card_progresses
      WHERE user_id = ? AND deck_id IN (SELECT value FROM json_each(?)) AND status = 'active' AND state = 'learning'
        AND next_review_at < ? AND ifnull(last_review_at, 0) < ?
      GROUP BY deck_id`)
    .all(userId, ids, today + DAY_SECONDS, today)
  for (const { deck_id, cards } of left) {
    const deck = counters.get(Number(deck_id))
    if (deck) deck.learningLeft = Number(cards)
  }

  const studied = db
    .prepare(`
      SELECT deck_id, count(*) AS cards, count(*) FILTER (WHERE schedule_before ->> 'state' = 'new') AS new_cards
      FROM review_logs
      WHERE user_id = ? AND day = ? AND is_first_today = 1 AND deck_id IN (SELECT value FROM json_each(?))
      GROUP BY deck_id`)
    .all(userId, getDay(now, timezoneOffset), ids)
  for (const { deck_id, cards, new_cards } of studied) {
    const deck = counters.get(Number(deck_id))
    if (!deck) continue
    deck.studiedToday = Number(cards)
    deck.newStudiedToday = Number(new_cards)
  }
  return counters
}

const COUNTS = [
  'total',
  'frozen',
  'new',
  'learning',
  'graduated',
  'studyAgain',
  'gotIt',
  'learningDue',
  'learningLeft',
  'graduatedDue',
  'studiedToday',
  'newStudiedToday',
] as const

export function sumDeckCounters(decks: Iterable<DeckCounters>): DeckCounters {
  const sum = { ...NO_CARDS }
  for (const deck of decks) {
    for (const count of COUNTS) sum[count] += deck[count]
    if (deck.nextDueAt !== null) sum.nextDueAt = Math.min(sum.nextDueAt ?? deck.nextDueAt, deck.nextDueAt)
  }
  return sum
}

/** The cards that count towards the daily limits of a tree of decks, for `limitToday`. */
export const getTakenToday = (tree: DeckCounters) => ({
  cards: tree.studiedToday + tree.learningLeft,
  newCards: tree.newStudiedToday,
})
