import { createHash } from 'node:crypto'
import { readdirSync } from 'node:fs'
import { join } from 'node:path'
import type { DatabaseSync } from 'node:sqlite'
import { setImmediate } from 'node:timers/promises'
import { createUser, findUserByName } from '../Accounts/users.ts'
import { BACK_FIELD, FRONT_FIELD, type NoteContent } from '../Cards/NoteContent.ts'
import { transaction } from '../Database/transaction.ts'
import { createDeck } from '../Decks/createDeck.ts'
import { DEFAULT_TEMPLATE } from '../Decks/deckTemplates.ts'
import { createShelfId } from '../Decks/deckTree.ts'
import { findOrAddPicture } from '../Notes/pictures.ts'
import { readPictureInfo } from '../Notes/readPictureInfo.ts'
import { createNote } from '../Notes/saveNote.ts'
import type { BackgroundWork } from '../Server/BackgroundWork.ts'
import { getTime } from '../Server/getTime.ts'
import { readStockDeck, type StockDeck, type StockNote } from './readStockDeck.ts'
import { showVersion } from './versions.ts'

const AUTHOR = 'library'

/** The account that owns the decks of the service. It has no sign-in. */
function getAuthorId(db: DatabaseSync): number {
  const known = db.prepare('SELECT id FROM users WHERE analytics_id = ?').get(AUTHOR)
  if (known) return Number(known.id)
  const { id, username } = createUser(db, getTime())
  db.prepare('UPDATE users SET analytics_id = ?, name = ?, username = ?, avatar_url = ? WHERE id = ?').run(
    AUTHOR,
    'Tavo',
    findUserByName(db, 'tavo') ? username : 'tavo',
    '/api/library/icons/tavo.png',
    id,
  )
  return id
}

function savePicture(db: DatabaseSync, userId: number, data: Uint8Array): number {
  const key = createHash('sha256').update(data).digest('hex').slice(0, 32)
  const info = readPictureInfo(data)
  const picture = findOrAddPicture(db, { userId, key, load: () => (info ? { ...info, data } : undefined) })
  if (!picture) throw new Error('A picture of the library cannot be read')
  return picture.id
}

function createContent(db: DatabaseSync, userId: number, { front, back, picture }: StockNote): NoteContent {
  const fields = { [FRONT_FIELD]: front, [BACK_FIELD]: back }
  if (!picture) return { fields, attachments: {}, isReversed: false }
  const attachment = {
    id: savePicture(db, userId, picture.data),
    io: { hideAll: true, masks: picture.masks },
  }
  return { fields, attachments: { [FRONT_FIELD]: [attachment] }, isReversed: false }
}

function saveStockDeck(db: DatabaseSync, deck: StockDeck) {
  const now = getTime()
  const userId = getAuthorId(db)
  const contentId = createDeck(db, { ownerId: userId, name: deck.name, isOnShelf: false }, now)
  for (const note of deck.notes) {
    const content = createContent(db, userId, note)
    createNote(db, { deckId: contentId, templateId: DEFAULT_TEMPLATE.id, content, source: 'added' }, now)
  }
  const library = db
    .prepare(`
      INSERT INTO library_decks (id, author_id, stock_key, stock_version, name, description, category, subcategory,
        language, icon, speech_front, speech_back)
      VALUES (:id, :userId, :key, :version, :name, :description, :category, :subcategory,
        :language, :icon, :speechFront, :speechBack)
      ON CONFLICT (stock_key) DO UPDATE SET stock_version = excluded.stock_version, name = excluded.name,
        description = excluded.description, category = excluded.category, subcategory = excluded.subcategory,
        language = excluded.language, icon = excluded.icon, speech_front = excluded.speech_front,
        speech_back = excluded.speech_back
      RETURNING id`)
    .get({
      id: createShelfId(db),
      userId,
      key: deck.key,
      version: deck.version,
      name: deck.name,
      description: deck.description,
      category: deck.category,
      subcategory: deck.subcategory,
      language: deck.language,
      icon: deck.icon,
      speechFront: deck.speechFront,
      speechBack: deck.speechBack,
    })
  showVersion(db, Number(library?.id), contentId, deck.keywords)
}

/** Decks that come first: a language's first words before its irregular verbs, and in geography the whole world. */
const FIRST = /^(words|world)-/

/** New decks are shown in this order. */
const compareFiles = (a: string, b: string) =>
  Number(FIRST.test(b)) - Number(FIRST.test(a)) || (a < b ? -1 : 1)

/**
 * Fills the library with the decks that come with the service, and brings in what has changed in them. It works
 * beside the first requests, one deck at a time.
 */
export async function stockLibrary(
  db: DatabaseSync,
  folder: string,
  { runChange, checkIsStopped }: BackgroundWork,
) {
  const findVersion = (key: string) =>
    db.prepare('SELECT stock_version FROM library_decks WHERE stock_key = ?').get(key)?.stock_version
  for (const file of readdirSync(join(folder, 'decks')).sort(compareFiles)) {
    await setImmediate()
    await runChange(() => {
      if (checkIsStopped()) return
      const deck = readStockDeck(folder, file)
      if (findVersion(deck.key) !== deck.version) transaction(db, () => saveStockDeck(db, deck))
    })
  }
}
