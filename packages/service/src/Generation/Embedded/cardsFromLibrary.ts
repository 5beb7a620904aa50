import { readdirSync } from 'node:fs'
import { join } from 'node:path'
import { toPlainLines } from '../../Cards/toPlainText.ts'
import { listCategoryNames } from '../../Library/categories.ts'
import { readStockDeck, type StockDeck } from '../../Library/readStockDeck.ts'
import type { CardRequest, MadeCard } from '../CardMaker.ts'

const FOLDER = join(import.meta.dirname, '../../../library')

/** Words that tell nothing about the topic, in the languages of the library. "First words" are the vocabulary of a beginner. */
const FILLING = new Set(
  `a about all an and are basic basics card cards every first flashcard flashcards for from how important in is learn
  most my of on or that the their to vocab vocabulary what with word words your
  alle auf aus das dem den der des die ein eine ersten für grundlagen im in lernen mit und von vokabeln wortschatz wörter zu
  al con de del el en la las los palabras para primeras todas todos un una vocabulario y
  au aux d dans des du en et l le les mots pour premiers sur tous toutes un une vocabulaire
  as com da das do dos e em o os palavras para primeiras todas todos um uma vocabulário
  と の は はじめて を カード 単語 年号 所在地`.split(/\s+/),
)

const SEGMENTER = new Intl.Segmenter('ja', { granularity: 'word' })

/** Their beginnings, since "europäische" means what "Europas" does. Japanese has no blanks between them. */
const listWords = (text: string) => {
  const words = (text.toLowerCase().match(/\p{L}+|\d+/gu) ?? []).flatMap(part =>
    [...SEGMENTER.segment(part)].map(({ segment }) => segment),
  )
  const telling = words.filter(word => !FILLING.has(word) && !/^\d+$/.test(word))
  return new Set(telling.map(word => word.normalize('NFD').replace(/\p{M}/gu, '').slice(0, 6)))
}

/** How well a deck's name says what a prompt asks for. A prompt may name the subject too: "Mathematics: rules of differentiation". */
function rateName(words: ReadonlySet<string>, { name, keywords, category, subcategory }: StockDeck) {
  const names = listWords(name)
  const known = listWords([name, keywords, listCategoryNames(category, subcategory)].join(' '))
  const namedCount = [...names].filter(word => words.has(word)).length
  return [...words].every(word => known.has(word)) ? namedCount / names.size : 0
}

/**
 * The cards of the library's own deck about a topic, for what no dictionary explains: greetings, conjugations, formulas.
 */
export function createCardsFromLibrary(prompt: string, languages?: CardRequest['languages']): MadeCard[] {
  const words = listWords(prompt)
  if (!words.size) return []
  const [best] = readdirSync(join(FOLDER, 'decks'))
    .map(file => readStockDeck(FOLDER, file))
    .map(deck => ({ deck, rating: rateName(words, deck) }))
    .sort((a, b) => b.rating - a.rating)
  if (!best || best.rating < 0.5) return []
  const { notes, subcategory } = best.deck
  const isTurned = languages?.back.toLowerCase() === subcategory
  if (languages && !isTurned && languages.front.toLowerCase() !== subcategory) return []
  return notes
    .filter(({ picture }) => !picture)
    .map(note => ({ front: toPlainLines(note.front), back: toPlainLines(note.back) }))
    .map(({ front, back }) => (isTurned ? { front: back, back: front } : { front, back }))
}
