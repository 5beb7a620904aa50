import { readdirSync } from 'node:fs'
import { join } from 'node:path'
import { toPlainLines } from '../../Cards/toPlainText.ts'
import { listCategoryNames } from '../../Library/categories.ts'
import { readStockDeck, type StockDeck } from '../../Library/readStockDeck.ts'
import type { CardRequest, MadeCard } from '../CardMaker.ts'

const FOLDER = join(import.meta.dirname, '../../../library')

const FILLING =
  /^(?:a|about|all|an|and|are|basic|basics|cards?|every|flashcards?|for|from|how|important|in|is|learn|most|my|of|on|or|that|the|their|to|what|with|your|\d+)$/

const listWords = (text: string) =>
  new Set((text.toLowerCase().match(/\p{L}+|\d+/gu) ?? []).filter(word => !FILLING.test(word)))

/** A prompt may name the subject too: "Mathematics: rules of differentiation". But it must mean this very deck. */
function checkIsAbout(words: ReadonlySet<string>, deck: StockDeck) {
  const { name, description, keywords, category, subcategory } = deck
  const names = listWords(name)
  const known = listWords([name, description, keywords, listCategoryNames(category, subcategory)].join(' '))
  const namedCount = [...names].filter(word => words.has(word)).length
  return namedCount * 2 >= names.size && [...words].every(word => known.has(word))
}

/**
 * The cards of the library's own deck about a topic, for what no dictionary explains: greetings, conjugations, formulas.
 */
export function createCardsFromLibrary(prompt: string, languages?: CardRequest['languages']): MadeCard[] {
  const words = listWords(prompt)
  if (!words.size) return []
  const decks = readdirSync(join(FOLDER, 'decks')).map(file => readStockDeck(FOLDER, file))
  const deck = decks.find(known => checkIsAbout(words, known))
  if (!deck) return []
  const { notes, subcategory } = deck
  const isTurned = languages?.back.toLowerCase() === subcategory
  if (languages && !isTurned && languages.front.toLowerCase() !== subcategory) return []
  return notes
    .filter(({ picture }) => !picture)
    .map(note => ({ front: toPlainLines(note.front), back: toPlainLines(note.back) }))
    .map(({ front, back }) => (isTurned ? { front: back, back: front } : { front, back }))
}
