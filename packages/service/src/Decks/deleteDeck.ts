import type { DatabaseSync } from 'node:sqlite'
import { RequestError } from '../Server/RequestError.ts'
import { listTreeIds } from './deckTree.ts'

/** Cards on their way into or out of a deck would go with it, though their owner sees them elsewhere. */
function checkIsStill(db: DatabaseSync, deckId: number) {
  const move = db
    .prepare(`
      SELECT 1 FROM jobs, json_each(?) AS tree
      WHERE kind = 'move_notes' AND status = 'running' AND tree.value IN (deck_id, data ->> '$.options.deckId')`)
    .get(JSON.stringify(listTreeIds(db, deckId)))
  if (move) throw new RequestError(422, 'Cards are being moved', 'Please try again in a moment.')
}

/**
 * Removes the deck with everything in it. People who shared a root deck keep its name on their shelf, marked as
 * deleted, until they take it away.
 */
export function deleteDeck(
  db: DatabaseSync,
  { id, root_id, owner_id }: { id: number; root_id: number; owner_id: number },
) {
  checkIsStill(db, id)
  const hasOthers =
    id === root_id &&
    db.prepare('SELECT 1 FROM deck_members WHERE deck_id = ? AND user_id <> ?').get(id, owner_id)
  if (!hasOthers) {
    db.prepare('DELETE FROM decks WHERE id = ?').run(id)
    return
  }
  for (const sql of [
    'DELETE FROM decks WHERE parent_id = ?',
    'DELETE FROM notes WHERE deck_id = ?',
    'DELETE FROM jobs WHERE deck_id = ?',
    'DELETE FROM deck_revisions WHERE deck_id = ?',
    'DELETE FROM library_decks WHERE source_id = ?',
    `DELETE FROM deck_members WHERE deck_id = ? AND role = 'owner'`,
    `UPDATE deck_members SET state = 'deleted' WHERE deck_id = ?`,
    'UPDATE decks SET sharing_enabled = 0 WHERE id = ?',
  ]) {
    db.prepare(sql).run(id)
  }
}

/** Takes a shared deck off a user's shelf, and the last of them takes along what is left of a deleted one. */
export function leaveDeck(db: DatabaseSync, deckId: number, userId: number) {
  db.prepare('DELETE FROM deck_members WHERE deck_id = ? AND user_id = ?').run(deckId, userId)
  db.prepare(`
    DELETE FROM decks
    WHERE id = ? AND parent_id IS NULL AND id NOT IN (SELECT deck_id FROM deck_members)`).run(deckId)
}
