import type { DatabaseSync } from 'node:sqlite'
import type { UserRow } from '../Accounts/UserRow.ts'
import { listCardRecords } from '../Cards/CardRecord.ts'
import { DAY_SECONDS, getDay } from '../Scheduler/Day.ts'
import { getUser } from '../Server/getUser.ts'
import { notFound } from '../Server/RequestError.ts'
import type { ServiceApp, ServiceContext } from '../Server/ServiceContext.ts'
import { loadStreak } from './loadStreak.ts'

const DECKS_SHOWN = 5

/** The card with most wrong answers; of cards that all went well the one asked most often. */
function findMostChallengedCard(c: ServiceContext, userId: number) {
  const row = c.var.db
    .prepare(`
      SELECT card_id FROM card_progresses WHERE id = (
        SELECT progress_id FROM review_logs WHERE user_id = ? GROUP BY progress_id
        ORDER BY count(*) FILTER (WHERE answer IN ('again', 'study_again')) DESC, count(*) DESC
        LIMIT 1
      )`)
    .get(userId)
  const [card] = row ? listCardRecords(c.var.db, userId, [Number(row.card_id)], c.var.origin) : []
  if (!card) throw notFound('review of your year')
  return card
}

const listMostProductiveDecks = (db: DatabaseSync, userId: number) =>
  db
    .prepare(`
      SELECT decks.name, count(*) AS count
      FROM review_logs JOIN decks ON decks.id = review_logs.deck_id
      WHERE review_logs.user_id = ? AND is_first_today = 1 GROUP BY decks.id ORDER BY count DESC, decks.id LIMIT ${DECKS_SHOWN}`)
    .all(userId)
    .map(({ name, count }) => ({ deck_name: String(name), count: Number(count) }))

function findMostProductiveDay(db: DatabaseSync, user: UserRow) {
  const best = db
    .prepare(
      'SELECT day, studied_cards FROM user_days WHERE user_id = ? ORDER BY studied_cards DESC, day LIMIT 1',
    )
    .get(user.id)
  // Noon, so that the device names the same day in whatever zone it is.
  const noon = Date.parse(`${best?.day}T12:00:00Z`) / 1000 + user.timezone_offset * 60
  return { date: best ? noon : user.created_at, count: Number(best?.studied_cards ?? 0) }
}

/** Other people with whom the user shares a deck, be it theirs or the user's. */
const countPeople = (db: DatabaseSync, userId: number) =>
  Number(
    db
      .prepare(`
        SELECT count(DISTINCT others.user_id) AS count
        FROM deck_members AS own JOIN deck_members AS others ON others.deck_id = own.deck_id
        WHERE own.user_id = :user AND others.user_id <> :user`)
      .get({ user: userId })?.count,
  )

export function registerWrappedRoutes(api: ServiceApp) {
  /** The year in review. */
  api.get('/users/wrapped', c => {
    const { db, now } = c.var
    const user = getUser(c)
    const { totalActiveDays, longestDuration } = loadStreak(db, user.id, getDay(now, user.timezone_offset))
    const pictures = db.prepare('SELECT count(*) AS count FROM pictures WHERE user_id = ?').get(user.id)
    return c.json({
      activeDaysCount: totalActiveDays,
      longestStreak: longestDuration,
      mostProductiveDay: findMostProductiveDay(db, user),
      mostProductiveDecks: listMostProductiveDecks(db, user.id),
      mostChallengedCard: findMostChallengedCard(c, user.id),
      collaboratorsCount: countPeople(db, user.id),
      attachmentsCount: Number(pictures?.count),
      studiedCardsCount: user.cards_studied,
      createdCardsCount: user.cards_created,
      daysWithUs: Math.max(1, Math.ceil((now - user.created_at) / DAY_SECONDS)),
    })
  })
}
