import type { DatabaseSync } from 'node:sqlite'
import { prepareOnce } from '../Database/prepareOnce.ts'
import { createLinkToken } from '../Server/createLinkToken.ts'
import { checkDepth, createShelfId, getFirstPosition, getFirstPositionIn } from './deckTree.ts'

export interface NewDeck {
  ownerId: number
  name: string
  /** The new deck comes first in this deck or, without one, in the folder or at the top. */
  parentId?: number
  folderId?: number | null
  source?: string
  state?: string
  clonedFromId?: number
  /** False for the library's own copies, which are not for study. */
  isOnShelf?: boolean
}

/** The caller has checked that the parent and the folder belong to the owner. */
export function createDeck(db: DatabaseSync, deck: NewDeck, now: number): number {
  const {
    ownerId,
    name,
    parentId,
    folderId = null,
    source = 'manually',
    state = 'active',
    isOnShelf = true,
  } = deck
  if (parentId !== undefined) checkDepth(db, parentId)
  const id = createShelfId(db)
  const parent =
    parentId === undefined
      ? undefined
      : prepareOnce(db, 'SELECT root_id FROM decks WHERE id = ?').get(parentId)
  prepareOnce(
    db,
    `INSERT INTO decks
       (id, owner_id, parent_id, root_id, name, state, source, cloned_from_id, position, sharing_token, created_at)
     VALUES (?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?)`,
  ).run(
    id,
    ownerId,
    parentId ?? null,
    parent ? Number(parent.root_id) : id,
    name,
    state,
    source,
    deck.clonedFromId ?? null,
    parentId === undefined ? 0 : getFirstPositionIn(db, parentId),
    createLinkToken(),
    now,
  )
  if (!parent && isOnShelf) addOwner(db, { deckId: id, userId: ownerId, folderId })
  return id
}

function addOwner(
  db: DatabaseSync,
  { deckId, userId, folderId }: { deckId: number; userId: number; folderId: number | null },
) {
  db.prepare(`
    INSERT INTO deck_members (deck_id, user_id, role, folder_id, position) VALUES (?, ?, 'owner', ?, ?)`).run(
    deckId,
    userId,
    folderId,
    getFirstPosition(db, userId),
  )
}
