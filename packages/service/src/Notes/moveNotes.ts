import type { DatabaseSync } from 'node:sqlite'
import { SET_NEW } from '../Learning/CardProgress.ts'

/** Cards keep their progress, unless their new deck is learned by an algorithm without such a state. */
export function moveNotes(db: DatabaseSync, noteIds: readonly number[], deckId: number) {
  const ids = JSON.stringify(noteIds)
  db.prepare('UPDATE notes SET deck_id = ? WHERE id IN (SELECT value FROM json_each(?))').run(deckId, ids)
  resetForeignProgress(db, noteIds)
}

/**
 * After these notes were moved: resets cards that would never come up again, since their user learns the new deck by
 * another algorithm.
 */
export function resetForeignProgress(db: DatabaseSync, noteIds: readonly number[]) {
  const foreign = db
    .prepare(`
      SELECT card_progresses.id
      FROM json_each(?) AS ids
        CROSS JOIN card_progresses ON card_progresses.note_id = ids.value
        CROSS JOIN decks ON decks.id = card_progresses.deck_id
        CROSS JOIN deck_members AS member
          ON member.deck_id = decks.root_id AND member.user_id = card_progresses.user_id
      WHERE card_progresses.state <> 'new'
        AND (member.algorithm_preset = 'speed_learning') <> (card_progresses.state IN ('study_again', 'got_it'))`)
    .all(JSON.stringify(noteIds))
  const foreignIds = JSON.stringify(foreign.map(({ id }) => id))
  db.prepare('DELETE FROM review_logs WHERE progress_id IN (SELECT value FROM json_each(?))').run(foreignIds)
  db.prepare(`UPDATE card_progresses ${SET_NEW} WHERE id IN (SELECT value FROM json_each(?))`).run(foreignIds)
}
