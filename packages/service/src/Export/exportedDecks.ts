import type { DatabaseSync } from 'node:sqlite'
import type { PackageDeck } from '../TavoPackage/PackageManifest.ts'

/** The deck and all that are nested in it, in the order of the shelf: each comes before those that it holds. */
export function listExportedDecks(db: DatabaseSync, deckId: number): PackageDeck[] {
  const list = (id: number, name: string, parentId: number | null): PackageDeck[] => [
    { id, name, parentId },
    ...db
      .prepare('SELECT id, name FROM decks WHERE parent_id = ? AND archived_at IS NULL ORDER BY position, id')
      .all(id)
      .flatMap(child => list(Number(child.id), String(child.name), id)),
  ]
  const deck = db
    .prepare(`
      SELECT name FROM decks JOIN deck_members AS owner ON owner.deck_id = decks.root_id AND role = 'owner'
      WHERE decks.id = ?`)
    .get(deckId)
  // The rest of a deleted deck must not pass for the whole deck.
  if (!deck) throw new Error('The deck was deleted before it could be exported')
  return list(deckId, String(deck.name), null)
}
