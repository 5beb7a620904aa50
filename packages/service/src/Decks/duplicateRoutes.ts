import type { DatabaseSync } from 'node:sqlite'
import { getOwnFolder } from '../Folders/getOwnFolder.ts'
import { startJob } from '../Jobs/startJob.ts'
import { loadStudyDeck } from '../Learning/StudyDeck.ts'
import { getUser } from '../Server/getUser.ts'
import { readId, readOptionalNumber } from '../Server/readQuery.ts'
import type { ServiceApp } from '../Server/ServiceContext.ts'
import { createDeck } from './createDeck.ts'
import type { DuplicateDeckData } from './duplicateDeckJob.ts'
import { type DeckAccess, getDeck, getOwnDeck } from './getDeck.ts'
import { checkIsSameLearning, SETTINGS } from './moveDeck.ts'

interface Place {
  userId: number
  parentId?: number
  folderId?: number
  now: number
}

/** The decks of the copy, still without notes. */
function copyTree(db: DatabaseSync, source: DeckAccess, { userId, parentId, folderId, now }: Place) {
  const copies = new Map<number, number>()
  const readDeck = db.prepare(
    'SELECT name, parent_id, position, source, cloned_from_id FROM decks WHERE id = ?',
  )
  for (const id of loadStudyDeck(db, userId, source.id).deckIds) {
    const deck = readDeck.get(id)
    if (!deck) continue
    const copyId = createDeck(
      db,
      {
        ownerId: userId,
        name: String(deck.name),
        parentId: copies.get(Number(deck.parent_id)) ?? parentId,
        folderId,
        source: String(deck.source),
        clonedFromId: deck.cloned_from_id === null ? undefined : Number(deck.cloned_from_id),
      },
      now,
    )
    if (id !== source.id)
      db.prepare('UPDATE decks SET position = ? WHERE id = ?').run(Number(deck.position), copyId)
    copies.set(id, copyId)
  }
  return copies
}

/** The copy is studied as the user studies the original. */
function copySettings(db: DatabaseSync, userId: number, fromRootId: number, toDeckId: number) {
  const columns = SETTINGS.join(', ')
  db.prepare(`
    UPDATE deck_members SET (${columns}) = (
      SELECT ${columns} FROM deck_members WHERE deck_id = :from AND user_id = :user
    )
    WHERE deck_id = :to AND user_id = :user`).run({ from: fromRootId, to: toDeckId, user: userId })
}

export function registerDuplicateRoutes(api: ServiceApp) {
  api.post('/decks/:id{[0-9]+}/duplicate', c => {
    const { db, now } = c.var
    const userId = getUser(c).id
    const deck = getDeck(c, readId(c))
    const parentId = readOptionalNumber(c, 'destination_id')
    const folderId = readOptionalNumber(c, 'folder_id')
    const parent = parentId === undefined ? undefined : getOwnDeck(c, parentId)
    if (!parent && folderId !== undefined) getOwnFolder(c, folderId)

    const copies = copyTree(db, deck, { userId, parentId, folderId, now })
    const copyId = copies.get(deck.id)
    if (copyId === undefined) throw new Error(`Deck ${deck.id} has no copy`)
    if (!parent) copySettings(db, userId, deck.root_id, copyId)
    const { count } = db
      .prepare(`
        SELECT count(*) AS count FROM cards JOIN notes ON notes.id = cards.note_id
        WHERE notes.deck_id IN (SELECT value FROM json_each(?))`)
      .get(JSON.stringify([...copies.keys()])) ?? { count: 0 }
    const data: DuplicateDeckData = {
      copyId,
      decks: [...copies],
      isProgressKept: c.req.query('keep_progress') === 'true' && checkIsSameLearning(deck, parent ?? deck),
      noteId: 0,
    }
    startJob(c, {
      kind: 'duplicate_deck',
      deckId: deck.id,
      deckState: 'duplicating',
      total: Number(count),
      data,
    })
    return c.body(null, 204)
  })
}
