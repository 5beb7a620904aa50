import type { DatabaseSync } from 'node:sqlite'
import { createDeck, type NewDeck } from '../Decks/createDeck.ts'

/** Copies a tree, still without notes. Answers each source deck beside its copy. The root comes first in both. */
export function copyDecks(
  db: DatabaseSync,
  sourceIds: readonly number[],
  copy: Pick<NewDeck, 'ownerId' | 'name' | 'source' | 'clonedFromId' | 'isOnShelf'>,
  now: number,
): [sourceId: number, copyId: number][] {
  const copies = new Map<number, number>()
  const readDeck = db.prepare('SELECT name, parent_id, position FROM decks WHERE id = ?')
  for (const id of sourceIds) {
    const deck = readDeck.get(id)
    if (!deck) continue
    const parentId = copies.get(Number(deck.parent_id))
    const isRoot = copies.size === 0
    const name = isRoot ? copy.name : String(deck.name)
    const copyId = createDeck(db, { ...copy, name, parentId }, now)
    if (!isRoot) {
      db.prepare('UPDATE decks SET position = ? WHERE id = ?').run(Number(deck.position), copyId)
    }
    copies.set(id, copyId)
  }
  return [...copies]
}
