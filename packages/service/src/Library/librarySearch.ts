import type { DatabaseSync } from 'node:sqlite'
import { listCategoryNames } from './categories.ts'

/** Scripts that put no blanks between words: each character, with its marks, counts as a word. */
const UNSPACED =
  /(?:[\p{scx=Han}\p{scx=Hiragana}\p{scx=Katakana}\p{scx=Thai}\p{scx=Lao}\p{scx=Khmer}\p{scx=Myanmar}])\p{M}*/gu

const spread = (text: string) => text.normalize('NFKC').replace(UNSPACED, ' $& ')

interface SearchOptions {
  join?: 'AND' | 'OR'
  /** How many letters at the end of a long word need not match, so that its other forms are found. */
  forgivenEnding?: number
}

const LONG_WORD = 6
/** Each word costs a look through the index. */
const LONGEST_QUERY = 300

/** A request for the index. Every word may be unfinished; undefined when there is nothing to look for. */
function createSearch(query: string, { join = 'AND', forgivenEnding = 0 }: SearchOptions = {}) {
  const words = query.slice(0, LONGEST_QUERY).match(/[\p{L}\p{N}\p{M}]+/gu) ?? []
  return (
    words
      .map(word => (word.length >= LONG_WORD ? word.slice(0, word.length - forgivenEnding) : word))
      .map(word => `"${spread(word).trim()}"*`)
      .join(` ${join} `) || undefined
  )
}

const MOST_MATCHES = 200
const NAME_FIRST = 'bm25(library_search, 12, 4, 1)'

/** The best matches first. Without any, other forms of the words count too: "mitochondria" finds the mitochondrion. */
export function searchLibrary(db: DatabaseSync, query: string, language: string): number[] {
  const search = createSearch(query)
  if (!search) return []
  const ids = findIds(db, search, MOST_MATCHES, language)
  const widerSearch = ids.length ? undefined : createSearch(query, { forgivenEnding: 2 })
  return widerSearch ? findIds(db, widerSearch, MOST_MATCHES, language) : ids
}

/** A match in the reader's language counts twice: "capital" begins words of several languages. */
const findIds = (db: DatabaseSync, search: string, limit: number, language = '') =>
  db
    .prepare(`
      SELECT library_search.rowid AS id FROM library_search
      JOIN library_decks ON library_decks.id = library_search.rowid
      WHERE library_search MATCH ?
      ORDER BY ${NAME_FIRST} * iif(library_decks.language = ?, 2, 1) LIMIT ?`)
    .all(search, language, limit)
    .map(({ id }) => Number(id))

export function checkIsFoundBy(db: DatabaseSync, libraryId: number, query: string): boolean {
  const search = createSearch(query)
  if (!search) return false
  return Boolean(
    db
      .prepare('SELECT 1 FROM library_search WHERE library_search MATCH ? AND rowid = ?')
      .get(search, libraryId),
  )
}

/** Where the deck stands that is most like it. Further ones often share no more than words such as "all" and "parts". */
export function guessCategory(db: DatabaseSync, text: string): string {
  const search = createSearch(text, { join: 'OR' })
  const [id] = search ? findIds(db, search, 1) : []
  const deck = id && db.prepare('SELECT category FROM library_decks WHERE id = ?').get(id)
  return deck ? String(deck.category) : 'general'
}

/** Also fronts of cards: who looks for "mitochondria" finds the deck about cells. */
const LONGEST_TEXT_OF_CARDS = 20_000

/** Called whenever another version of a deck goes into the library. */
export function indexLibraryDeck(db: DatabaseSync, id: number, contentIds: readonly number[], keywords = '') {
  const deck = db
    .prepare('SELECT name, description, category, subcategory FROM library_decks WHERE id = ?')
    .get(id)
  if (!deck) return
  const cards = db
    .prepare(`
      SELECT substr(group_concat(front_preview, ' '), 1, ${LONGEST_TEXT_OF_CARDS}) AS text
      FROM notes WHERE deck_id IN (SELECT value FROM json_each(?))`)
    .get(JSON.stringify(contentIds))
  const categories = listCategoryNames(String(deck.category), deck.subcategory as string | null)
  removeFromIndex(db, id)
  db.prepare('INSERT INTO library_search (rowid, name, description, words) VALUES (?, ?, ?, ?)').run(
    id,
    spread(String(deck.name)),
    spread(String(deck.description)),
    spread(`${categories} ${keywords} ${cards?.text ?? ''}`),
  )
}

export const removeFromIndex = (db: DatabaseSync, id: number) =>
  db.prepare('DELETE FROM library_search WHERE rowid = ?').run(id)
