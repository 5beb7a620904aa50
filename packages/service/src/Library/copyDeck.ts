import type { DatabaseSync } from 'node:sqlite'
import { createDeck, type NewDeck } from '../Decks/createDeck.ts'
import { listTreeIds } from '../Decks/deckTree.ts'

/** The deck with those nested in it, still without notes: each source deck beside its copy, the root first. */
export function copyDecks(
  db: DatabaseSync,
  sourceId: number,
  copy: Pick<NewDeck, 'ownerId' | 'name' | 'source' | 'clonedFromId' | 'isOnShelf'>,
  now: number,
): [sourceId: number, copyId: number][] {
  const copies = new Map<number, number>()
  const readDeck = db.prepare('SELECT name, parent_id, position FROM decks WHERE id = ?')
  for (const id of listTreeIds(db, sourceId)) {
    const deck = readDeck.get(id)
    if (!deck) continue
    const parentId = copies.get(Number(deck.parent_id))
    const name = id === sourceId ? copy.name : String(deck.name)
    const copyId = createDeck(db, { ...copy, name, parentId }, now)
    if (id !== sourceId) {
      db.prepare('UPDATE decks SET position = ? WHERE id = ?').run(Number(deck.position), copyId)
    }
    copies.set(id, copyId)
  }
  return [...copies]
}
