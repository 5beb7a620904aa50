import type { DatabaseSync } from 'node:sqlite'

/** The deck and all decks nested in it, each after the one that holds it. */
export const listTreeIds = (db: DatabaseSync, deckId: number): number[] =>
  db
    .prepare(`
      WITH RECURSIVE tree (id, depth) AS (
        VALUES (?, 0)
        UNION ALL SELECT decks.id, depth + 1 FROM decks JOIN tree ON decks.parent_id = tree.id
      )
      SELECT id FROM tree ORDER BY depth`)
    .all(deckId)
    .map(({ id }) => Number(id))

export const createShelfId = (db: DatabaseSync) =>
  Number(db.prepare('INSERT INTO shelf_ids DEFAULT VALUES').run().lastInsertRowid)

/** The place before all root decks of the user. */
export const getFirstPosition = (db: DatabaseSync, userId: number) =>
  Number(
    db
      .prepare('SELECT ifnull(min(position), 0) - 1 AS position FROM deck_members WHERE user_id = ?')
      .get(userId)?.position,
  )

/** The place before all decks nested directly in this one. */
export const getFirstPositionIn = (db: DatabaseSync, parentId: number) =>
  Number(
    db.prepare('SELECT ifnull(min(position), 0) - 1 AS position FROM decks WHERE parent_id = ?').get(parentId)
      ?.position,
  )
