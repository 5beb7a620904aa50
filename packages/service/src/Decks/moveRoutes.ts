import { getOwnFolder } from '../Folders/getOwnFolder.ts'
import { getUser } from '../Server/getUser.ts'
import { readNumber, readOptionalNumber } from '../Server/readQuery.ts'
import type { ServiceApp } from '../Server/ServiceContext.ts'
import { createNode } from './createDecksData.ts'
import { getDeck, getOwnDeck } from './getDeck.ts'
import { moveDeck } from './moveDeck.ts'
import { loadShelf } from './Shelf.ts'

export function registerMoveRoutes(api: ServiceApp) {
  api.post('/decks/move_deck', c => {
    const deck = getDeck(c, readNumber(c, 'deck_id'))
    const parentId = readOptionalNumber(c, 'parent_deck_id')
    const folderId = readOptionalNumber(c, 'folder_id')
    if (parentId === undefined && folderId !== undefined) getOwnFolder(c, folderId)
    moveDeck(c, deck, { parent: parentId === undefined ? undefined : getOwnDeck(c, parentId), folderId })
    const topLevel = loadShelf(c.var.db, getUser(c).id).filter(({ folder_id }) => folder_id === null)
    return c.json({ hierarchy: topLevel.map(createNode) })
  })
}
