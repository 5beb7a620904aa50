import type { DatabaseSync } from 'node:sqlite'
import { DECK_NAME_MAX_LENGTH } from '../../../rules/src/limits.ts'
import { createDeck } from '../Decks/createDeck.ts'
import { checkRoomForDecks } from '../Decks/deckTree.ts'
import { saveSettings } from '../Decks/studySettings.ts'
import type { StagedSummary } from './StagedDecks.ts'

const toName = (name: string) => name.trim().slice(0, DECK_NAME_MAX_LENGTH) || 'Deck'

/** Makes the decks of a file, still without notes. Returns the new id for each of them, the top one first. */
export function createImportedDecks(
  db: DatabaseSync,
  { decks, settings, source }: StagedSummary,
  { userId, folderId, now }: { userId: number; folderId?: number; now: number },
): [packageId: number, deckId: number][] {
  checkRoomForDecks(db, userId, decks.length)
  const ids = new Map<number, number>()
  const place = db.prepare('UPDATE decks SET position = ? WHERE id = ?')
  for (const [position, { id, parentId, name }] of decks.entries()) {
    const parent = parentId === null ? undefined : ids.get(parentId)
    const deckId = createDeck(
      db,
      { ownerId: userId, name: toName(name), parentId: parent, folderId, source },
      now,
    )
    place.run(position, deckId)
    ids.set(id, deckId)
  }
  const rootId = ids.values().next().value
  if (settings && rootId !== undefined) saveSettings(db, userId, rootId, settings)
  return [...ids]
}
