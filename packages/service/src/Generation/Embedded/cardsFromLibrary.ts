import { readdirSync } from 'node:fs'
import { join } from 'node:path'
import { toPlainLines } from '../../Cards/toPlainText.ts'
import { listCategoryNames } from '../../Library/categories.ts'
import { readStockDeck, type StockDeck, type StockNote } from '../../Library/readStockDeck.ts'
import type { CardRequest, MadeCard } from '../CardMaker.ts'
import { LANGUAGE_CODES } from './cardsFromVocabulary.ts'
import { listTellingWords, listTopicWords } from './listTopicWords.ts'

const FOLDER = join(import.meta.dirname, '../../../library')

const joinDetails = ({ name, keywords, category, subcategory }: StockDeck) =>
  [name, keywords, listCategoryNames(category, subcategory)].join(' ')

/** "Planets" finds the solar system by its keywords, but no such deck comes before one that is named after the topic. */
const MENTIONED = 0.1

/** How well a deck's name says what a prompt asks for. A prompt may name the subject too: "Mathematics: rules of differentiation". */
function rateName(words: ReadonlySet<string>, deck: StockDeck) {
  const { name, keywords } = deck
  const known = listTopicWords(joinDetails(deck))
  if (!words.size || ![...words].every(word => known.has(word))) return 0
  const getShare = (text: string) => {
    const names = [...listTopicWords(text)]
    return names.filter(word => words.has(word)).length / names.length
  }
  // "Psychology: terms and thinkers" is what "psychology" asks for.
  const [subject = ''] = name.split(/[:：]/)
  const rating = Math.max(getShare(name), getShare(subject) / 2)
  if (rating >= 0.5) return rating
  return [...listTopicWords(`${name} ${keywords}`)].some(word => words.has(word)) ? MENTIONED : 0
}

type Languages = NonNullable<CardRequest['languages']>
const turn = ({ front, back }: Languages): Languages => ({ front: back, back: front })

/** Decks about a language have its words on the front and their meaning in the language of the deck on the back. */
const checkTranslates = ({ subcategory, language }: StockDeck, { front, back }: Languages) =>
  front.toLowerCase() === subcategory && LANGUAGE_CODES[back] === language

/** Made cards have no pictures. */
const checkIsText = ({ picture }: StockNote) => !picture

/**
 * The cards of the library's own deck about a topic, in the reader's language if there is one: "Biologie" is French and
 * German. It is meant for sure when its name has the very words: "Germany" only resembles "German: your first words".
 */
export function createCardsFromLibrary({ text, languages, language }: CardRequest) {
  const words = listTopicWords(text)
  const rateLanguage = ({ deck }: { deck: StockDeck }) => Number(deck.language === language)
  const [best] = readdirSync(join(FOLDER, 'decks'))
    .map(file => readStockDeck(FOLDER, file))
    .filter(({ notes }) => notes.some(checkIsText))
    .filter(deck => !languages || checkTranslates(deck, languages) || checkTranslates(deck, turn(languages)))
    .map(deck => ({ deck, rating: rateName(words, deck) }))
    .filter(({ rating }) => rating > 0)
    .sort((a, b) => rateLanguage(b) - rateLanguage(a) || b.rating - a.rating)
  if (!best) return { cards: [], isMeant: false }
  const { deck, rating } = best
  const isTurned = languages && !checkTranslates(deck, languages)
  const cards: MadeCard[] = deck.notes
    .filter(checkIsText)
    .map(note => ({ front: toPlainLines(note.front), back: toPlainLines(note.back) }))
    .map(({ front, back }) => (isTurned ? { front: back, back: front } : { front, back }))
  const known = listTellingWords(joinDetails(deck))
  const isNamed = rating > MENTIONED && listTellingWords(text).every(word => known.includes(word))
  return { cards, isMeant: isNamed && deck.language === language }
}
