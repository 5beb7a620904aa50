import type { ProgressRow } from './CardProgress.ts'
import type { Student } from './Student.ts'
import { loadStudyDeck } from './StudyDeck.ts'

/** Takes a card out of the user's study for good. A note of which no card is left goes with its last one. */
export function removeCard({ db, userId }: Student, progress: ProgressRow) {
  db.prepare(`UPDATE card_progresses SET status = 'removed' WHERE id = ?`).run(progress.id)
  const left = db
    .prepare(
      `SELECT 1 FROM card_progresses WHERE note_id = ? AND user_id = ? AND status <> 'removed' LIMIT 1`,
    )
    .get(progress.note_id, userId)
  // Somebody else's note stays for the others.
  if (left || !loadStudyDeck(db, userId, progress.deck_id).canEdit) return
  db.prepare('DELETE FROM notes WHERE id = ?').run(progress.note_id)
}
