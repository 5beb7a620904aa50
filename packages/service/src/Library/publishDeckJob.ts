import type { DatabaseSync } from 'node:sqlite'
import { copyDecks } from '../Decks/copyDecks.ts'
import { type DuplicateDeckData, duplicateDeckJob } from '../Decks/duplicateDeckJob.ts'
import { createHiddenJob } from '../Jobs/hiddenJobs.ts'
import { loadStudyDeck } from '../Learning/StudyDeck.ts'
import {
  approveRevision,
  checkHasRefusal,
  type RevisionRow,
  removeContent,
  type SourceDeck,
} from './versions.ts'

interface PublishData {
  version: Pick<SourceDeck, 'id' | 'name' | 'description'>
  copy: DuplicateDeckData
  isApproved: boolean
}

/** The decks of the version, still without their notes. */
export function createPublishData(
  db: DatabaseSync,
  { id, ownerId, name, description }: SourceDeck,
  { now, isApproved }: { now: number; isApproved: boolean },
): PublishData {
  const { deckIds } = loadStudyDeck(db, ownerId, id)
  const decks = copyDecks(db, deckIds, now, (deck, isRoot) => ({
    ownerId,
    name: isRoot ? name : deck.name,
    isOnShelf: false,
  }))
  const copy = { copyId: decks[0]?.[1] ?? 0, decks, isProgressKept: false, noteId: 0 }
  return { version: { id, name, description }, copy, isApproved }
}

/**
 * Copies the deck as its author sees it now, so that users get exactly what was approved. The version is handed in once
 * the copy is complete.
 */
export const publishDeckJob = createHiddenJob<PublishData>((db, job) => {
  const { data: copy } = duplicateDeckJob.step(db, { ...job, data: job.data.copy })
  if (copy) return { ...job.data, copy }
  handIn(db, job.data, job.now)
  return null
})

function handIn(db: DatabaseSync, { version, copy, isApproved }: PublishData, now: number) {
  // The author may have deleted the deck meanwhile.
  const deck = db.prepare('SELECT owner_id FROM decks WHERE id = ?').get(version.id)
  if (!deck) {
    removeContent(db, copy.copyId)
    return
  }
  // Administrators look at the latest version only.
  const former = db
    .prepare(`SELECT id, content_id FROM deck_revisions WHERE deck_id = ? AND status = 'pending'`)
    .all(version.id)
  for (const { id, content_id } of former) {
    if (content_id) removeContent(db, Number(content_id))
    db.prepare('DELETE FROM deck_revisions WHERE id = ?').run(Number(id))
  }
  const revision = db
    .prepare(`
      INSERT INTO deck_revisions (deck_id, name, description, cards_count, created_at, content_id)
      SELECT :id, :name, :description, count(*), :now, :content
      FROM decks JOIN notes ON notes.deck_id = decks.id JOIN cards ON cards.note_id = notes.id
      WHERE decks.root_id = :content RETURNING *`)
    .get({ ...version, now, content: copy.copyId }) as RevisionRow
  // After a refusal, which may have come just now, the author's next versions always need an approval.
  if (isApproved && !checkHasRefusal(db, Number(deck.owner_id))) approveRevision(db, revision)
}
