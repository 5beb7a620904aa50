import type { DatabaseSync } from 'node:sqlite'
import type { Row } from '../Database/tables.ts'
import { createShelfId, listTreeIds } from '../Decks/deckTree.ts'
import { addJob } from '../Jobs/startJob.ts'
import { getTime } from '../Server/getTime.ts'
import { countNotesAndCards } from '../Sharing/exampleContent.ts'
import { guessCategory, indexLibraryDeck, removeFromIndex } from './librarySearch.ts'

export interface SourceDeck {
  id: number
  ownerId: number
  name: string
  description: string
  language: string
}

/** The deck's place in the library. It keeps its id, reviews and downloads when it leaves and comes back. */
export function ensureLibraryDeck(db: DatabaseSync, deck: SourceDeck) {
  if (db.prepare('SELECT 1 FROM library_decks WHERE source_id = ?').get(deck.id)) return
  db.prepare(`
    INSERT INTO library_decks (id, author_id, source_id, name, description, category, language)
    VALUES (?, ?, ?, ?, ?, ?, ?)`).run(
    createShelfId(db),
    deck.ownerId,
    deck.id,
    deck.name,
    deck.description,
    guessCategory(db, deck.name),
    deck.language,
  )
}

/** After a refusal, all decks of the author need an approval: one could be a copy of the refused deck. */
export const checkHasRefusal = (db: DatabaseSync, authorId: number) =>
  Boolean(db.prepare('SELECT 1 FROM library_decks WHERE author_id = ? AND refusal IS NOT NULL').get(authorId))

/**
 * Hides a version at once. A job deletes it in small steps, after the last user's copy of it is done. The caller has to
 * wake the jobs.
 */
export function removeContent(db: DatabaseSync, id: number) {
  db.prepare('UPDATE library_decks SET content_id = NULL WHERE content_id = ?').run(id)
  db.prepare('UPDATE deck_revisions SET content_id = NULL WHERE content_id = ?').run(id)
  const userId = Number(db.prepare('SELECT owner_id FROM decks WHERE id = ?').get(id)?.owner_id)
  addJob(db, { userId, now: getTime() }, { kind: 'delete_deck', data: { id } })
}

/** Replaces the earlier version by this copy. */
export function showVersion(db: DatabaseSync, libraryId: number, contentId: number, keywords?: string) {
  const before = db.prepare('SELECT content_id FROM library_decks WHERE id = ?').get(libraryId)?.content_id
  const contentIds = listTreeIds(db, contentId)
  const { notesCount, cardsCount } = countNotesAndCards(db, contentIds)
  db.prepare('UPDATE library_decks SET content_id = ?, notes_count = ?, cards_count = ? WHERE id = ?').run(
    contentId,
    notesCount,
    cardsCount,
    libraryId,
  )
  if (before && before !== contentId) removeContent(db, Number(before))
  indexLibraryDeck(db, libraryId, contentIds, keywords)
}

export type RevisionRow = Row<'deck_revisions'>

export function approveRevision(db: DatabaseSync, revision: RevisionRow, category?: string) {
  const { deck_id, name, description, content_id, id } = revision
  if (content_id === null) return
  const library = db
    .prepare(`
      UPDATE library_decks SET (speech_front, speech_back) = (
        SELECT tts_front_language, tts_back_language FROM deck_members
        WHERE deck_id = :source AND role = 'owner'
      ), name = :name, description = :description, category = ifnull(:category, category), refusal = NULL
      WHERE source_id = :source RETURNING id`)
    .get({ source: deck_id, name, description, category: category ?? null })
  if (!library) return
  db.prepare(`UPDATE deck_revisions SET status = 'approved' WHERE id = ?`).run(id)
  showVersion(db, Number(library.id), content_id)
}

/** Removes a waiting or published version. Users who have added the deck keep their copies. */
export function closeRevision(
  db: DatabaseSync,
  { id, deck_id, content_id }: Pick<RevisionRow, 'id' | 'deck_id' | 'content_id'>,
  status: 'rejected' | 'unpublished',
) {
  db.prepare('UPDATE deck_revisions SET status = ? WHERE id = ?').run(status, id)
  if (content_id) removeContent(db, content_id)
  const library = db
    .prepare('SELECT id FROM library_decks WHERE source_id = ? AND content_id IS NULL')
    .get(deck_id)
  if (library) removeFromIndex(db, Number(library.id))
}

/** A waiting version is removed too, or its approval would bring the deck back against its author's will. */
export function removeFromLibrary(db: DatabaseSync, deckId: number) {
  const open = db
    .prepare(`SELECT * FROM deck_revisions WHERE deck_id = ? AND status IN ('pending', 'approved')`)
    .all(deckId) as RevisionRow[]
  for (const revision of open) closeRevision(db, revision, 'unpublished')
}
