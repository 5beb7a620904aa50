import { createDeck } from '../../packages/service/src/Decks/createDeck.ts'
import { createShelfId } from '../../packages/service/src/Decks/deckTree.ts'

/** The parent of each deck in a tree, six levels deep. */
const PARENTS = [undefined, 0, 0, 0, 1, 4, 5, 6, 4, 4]

/** Makes trees of ten decks. Every second tree is in a folder. */
export function fillHome(db, userId, { decks, folders }) {
  const now = Math.floor(Date.now() / 1000)
  const addFolder = db.prepare(
    "INSERT INTO folders (id, user_id, name, color, position) VALUES (?, ?, ?, 'blue', ?)",
  )
  const folderIds = Array.from({ length: folders }, (_, index) => {
    const id = createShelfId(db)
    addFolder.run(id, userId, `Folder ${index}`, index)
    return id
  })
  for (let tree = 0; tree < decks / PARENTS.length; tree++) {
    const folderId = tree % 2 ? folderIds[tree % folders] : null
    const ids = []
    for (const parent of PARENTS) {
      const place = parent === undefined ? { folderId } : { parentId: ids[parent] }
      ids.push(createDeck(db, { ownerId: userId, name: `Deck ${tree}.${ids.length}`, ...place }, now))
    }
  }
}
