import { readdirSync } from 'node:fs'
import { join } from 'node:path'
import { toPlainLines } from '../../Cards/toPlainText.ts'
import { listCategoryNames } from '../../Library/categories.ts'
import { readStockDeck, type StockDeck } from '../../Library/readStockDeck.ts'
import type { CardRequest, MadeCard } from '../CardMaker.ts'
import { LANGUAGE_CODES } from './cardsFromVocabulary.ts'
import { listTopicWords } from './listTopicWords.ts'

const FOLDER = join(import.meta.dirname, '../../../library')

/** How well a deck's name says what a prompt asks for. A prompt may name the subject too: "Mathematics: rules of differentiation". */
function rateName(words: ReadonlySet<string>, { name, keywords, category, subcategory }: StockDeck) {
  const names = listTopicWords(name)
  const known = listTopicWords([name, keywords, listCategoryNames(category, subcategory)].join(' '))
  const namedCount = [...names].filter(word => words.has(word)).length
  return [...words].every(word => known.has(word)) ? namedCount / names.size : 0
}

type Languages = NonNullable<CardRequest['languages']>
const turn = ({ front, back }: Languages): Languages => ({ front: back, back: front })

/** Decks about a language have its words on the front and their meaning in the language of the deck on the back. */
const checkTranslates = ({ subcategory, language }: StockDeck, { front, back }: Languages) =>
  front.toLowerCase() === subcategory && LANGUAGE_CODES[back] === language

/** The cards of the library's own deck about a topic, in the given language or in any. */
export function createCardsFromLibrary(
  prompt: string,
  { language, languages }: Pick<CardRequest, 'language' | 'languages'> = {},
): MadeCard[] {
  const words = listTopicWords(prompt)
  if (!words.size) return []
  const [best] = readdirSync(join(FOLDER, 'decks'))
    .map(file => readStockDeck(FOLDER, file))
    .filter(deck => !language || deck.language === language)
    .filter(deck => !languages || checkTranslates(deck, languages) || checkTranslates(deck, turn(languages)))
    .map(deck => ({ deck, rating: rateName(words, deck) }))
    .sort((a, b) => b.rating - a.rating)
  if (!best || best.rating < 0.5) return []
  const { notes } = best.deck
  const isTurned = languages && !checkTranslates(best.deck, languages)
  return notes
    .filter(({ picture }) => !picture)
    .map(note => ({ front: toPlainLines(note.front), back: toPlainLines(note.back) }))
    .map(({ front, back }) => (isTurned ? { front: back, back: front } : { front, back }))
}
