import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { toPlainLines } from '../../Cards/toPlainText.ts'
import { listCategoryNames } from '../../Library/categories.ts'
import { readStockDeck } from '../../Library/readStockDeck.ts'
import type { CardRequest, MadeCard } from '../CardMaker.ts'

const FOLDER = join(import.meta.dirname, '../../../library')

const FILLING =
  /^(?:a|about|all|an|and|are|basic|basics|cards?|every|flashcards?|for|from|how|important|in|is|learn|most|my|of|on|or|that|the|their|to|what|with|your|\d+)$/

const listWords = (text: string) =>
  new Set((text.toLowerCase().match(/\p{L}+|\d+/gu) ?? []).filter(word => !FILLING.test(word)))

/** A prompt may name the subject too: "Mathematics: rules of differentiation". But it must mean this very deck. */
function checkIsAbout(words: ReadonlySet<string>, file: string) {
  const [head = ''] = readFileSync(join(FOLDER, 'decks', file), 'utf8').split('\n\n')
  const get = (name: string) => head.match(new RegExp(`^${name}\t(.+)`, 'm'))?.[1] ?? ''
  const names = listWords(get('name'))
  const known = listWords(`${head} ${listCategoryNames(get('category'), get('subcategory'))}`)
  const namedCount = [...names].filter(word => words.has(word)).length
  return namedCount * 2 >= names.size && [...words].every(word => known.has(word))
}

/**
 * The cards of the library's own deck about a topic, for what no dictionary explains: greetings, conjugations, formulas.
 */
export function createCardsFromLibrary(prompt: string, languages?: CardRequest['languages']): MadeCard[] {
  const words = listWords(prompt)
  const file = words.size > 0 && readdirSync(join(FOLDER, 'decks')).find(name => checkIsAbout(words, name))
  if (!file) return []
  const { notes, subcategory } = readStockDeck(FOLDER, file)
  const isTurned = languages?.back.toLowerCase() === subcategory
  if (languages && !isTurned && languages.front.toLowerCase() !== subcategory) return []
  return notes
    .filter(({ picture }) => !picture)
    .map(note => ({ front: toPlainLines(note.front), back: toPlainLines(note.back) }))
    .map(({ front, back }) => (isTurned ? { front: back, back: front } : { front, back }))
}
