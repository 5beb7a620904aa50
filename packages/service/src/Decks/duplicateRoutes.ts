import type { DatabaseSync } from 'node:sqlite'
import { COPIED_SETTINGS } from '../../../rules/src/studySettings.ts'
import { getOwnFolder } from '../Folders/getOwnFolder.ts'
import { startJob } from '../Jobs/startJob.ts'
import { loadStudyDeck } from '../Learning/StudyDeck.ts'
import { getUser } from '../Server/getUser.ts'
import { readId, readOptionalNumber } from '../Server/readQuery.ts'
import type { ServiceApp } from '../Server/ServiceContext.ts'
import { copyDecks } from './copyDecks.ts'
import type { DuplicateDeckData } from './duplicateDeckJob.ts'
import { getDeck, getOwnDeck } from './getDeck.ts'
import { checkIsSameLearning } from './moveDeck.ts'
import { checkIsWhole } from './runningWork.ts'

/** The copy is studied as the user studies the original. */
function copySettings(db: DatabaseSync, userId: number, fromRootId: number, toDeckId: number) {
  const columns = COPIED_SETTINGS.join(', ')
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
    checkIsWhole(db, deck.id)
    const parentId = readOptionalNumber(c, 'destination_id')
    const folderId = readOptionalNumber(c, 'folder_id')
    const parent = parentId === undefined ? undefined : getOwnDeck(c, parentId)
    if (!parent && folderId !== undefined) getOwnFolder(c, folderId)

    const { deckIds } = loadStudyDeck(db, userId, deck.id)
    const decks = copyDecks(db, deckIds, now, ({ name, source, cloned_from_id }) => ({
      ownerId: userId,
      name,
      parentId,
      folderId,
      source,
      clonedFromId: cloned_from_id ?? undefined,
    }))
    const copyId = decks[0]?.[1] ?? 0
    if (!parent) copySettings(db, userId, deck.root_id, copyId)
    const { count } = db
      .prepare(`
        SELECT count(*) AS count FROM cards JOIN notes ON notes.id = cards.note_id
        WHERE notes.deck_id IN (SELECT value FROM json_each(?))`)
      .get(JSON.stringify(deckIds)) ?? { count: 0 }
    const data: DuplicateDeckData = {
      copyId,
      decks,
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
