import type { CardRequest, MadeCard } from '../CardMaker.ts'
import { type Course, loadCourses } from './courses.ts'
import { LANGUAGE_CODES } from './everydayWords.ts'
import { checkIsMark, markLanguages } from './findNamedLanguage.ts'
import { LANGUAGES, listOrdinals, listTopicWords } from './listTopicWords.ts'

/** Of nouns and adjectives, without accents. English has none but the "s" that is gone already. */
const ENDINGS = /^(?:[aeionx]|e[mnrsx]|ao|oe|ne)?$/

/** "Römischen" is what "römische" is, but "Funktionen" are no "funktionelle Gruppen". Japanese joins words. */
function checkIsAkin(word: string, known: string, language: string) {
  if (word === known) return true
  if (language === 'en') return false
  if (language === 'ja') return known.includes(word)
  let length = 0
  while (word[length] && word[length] === known[length]) length++
  return length > 3 && ENDINGS.test(word.slice(length)) && ENDINGS.test(known.slice(length))
}

/** "Planets" finds the solar system by its keywords, but no such deck comes before one that is named after the topic. */
const MENTIONED = 0.1

/** How well a deck's name says what a prompt asks for. A prompt may name the subject too: "Mathematics: rules of differentiation". */
function rate({ name, subject, field, teachesLanguage, language }: Course, words: readonly string[]) {
  const getShare = (names: readonly string[]) =>
    names.filter(known => words.some(word => checkIsAkin(word, known, language))).length / names.length
  const share = getShare(name)
  // "Psychology: terms and thinkers" is what "psychology" asks for, but "Spanish: food" is not all of Spanish.
  const rating = teachesLanguage ? share : Math.max(share, getShare(subject) / 2)
  // "History" is more than that of philosophy.
  const isField = words.every(word => field.includes(word))
  return (rating >= 0.5 ? rating : MENTIONED * (1 + share)) + (isField ? MENTIONED : 0)
}

/** Somebody who writes "muscles of the arm" wants those among the muscles. */
const FEWEST_MENTIONS = 4

/** The cards of a deck that a prompt asks for, and how well they fit. */
function choose(course: Course, words: readonly string[], ordinals: readonly number[]) {
  const { cards, details, places, language } = course
  const checkIsIn = (word: string, texts: readonly string[]) =>
    texts.some(known => checkIsAkin(word, known, language))
  const checkMentions = ({ front, back }: MadeCard, wanted: readonly string[]) => {
    const texts = listTopicWords(`${front} ${back}`, language)
    return wanted.every(word => checkIsIn(word, texts))
  }
  const rating = rate(course, words)
  const others = words.filter(word => !checkIsIn(word, details))
  if (others.length) {
    const isNarrower = rating >= 0.5 && !ordinals.length
    const mentioned = isNarrower ? cards.filter(card => checkMentions(card, others)) : []
    return { course, rating: MENTIONED, cards: mentioned.length < FEWEST_MENTIONS ? [] : mentioned }
  }
  // "France" alone asks for no revolution.
  if (words.every(word => places.includes(word))) return { course, rating, cards: [] }
  // The theorem of Pythagoras comes first among the formulas for whoever asks for it.
  const isPart = rating < 0.5
  return { course, rating, cards: isPart ? sortBy(cards, card => checkMentions(card, words)) : cards }
}

const sortBy = (cards: MadeCard[], checkIsFirst: (card: MadeCard) => boolean) => {
  const { first = [], rest = [] } = Object.groupBy(cards, card => (checkIsFirst(card) ? 'first' : 'rest'))
  return [...first, ...rest]
}

type Languages = NonNullable<CardRequest['languages']>
const turn = ({ front, back }: Languages): Languages => ({ front: back, back: front })

/** Decks about a language have its words on the front and their meaning in the language of the deck on the back. */
const checkTranslates = ({ subcategory, language }: Course, { front, back }: Languages) =>
  front.toLowerCase() === subcategory && LANGUAGE_CODES[back] === language

/** What a prompt is about, for decks in the given language. */
function readTopic(text: string, language: string) {
  const marked = listTopicWords(markLanguages(text), language)
  return { words: listTopicWords(text, language), marked, isLanguage: marked.every(checkIsMark) }
}

/** The cards of the library's own deck about a topic, in the reader's language if there is one: "Biologie" is French and German. */
export function createCardsFromLibrary({ text, languages, language }: CardRequest): MadeCard[] {
  const ordinals = listOrdinals(text)
  const topics = new Map(LANGUAGES.map(code => [code, readTopic(text, code)]))
  const rateLanguage = (course: Course) => Number(course.language === language)
  const [best] = loadCourses()
    .filter(course => !languages || [languages, turn(languages)].some(both => checkTranslates(course, both)))
    .filter(course => !ordinals.length || course.ordinals.every(ordinal => ordinals.includes(ordinal)))
    .flatMap(course => {
      const topic = topics.get(course.language)
      // By its name alone a language is neither its literature nor its food.
      if (!topic || (topic.isLanguage && !course.name.every(checkIsMark))) return []
      return choose(course, course.teachesLanguage ? topic.marked : topic.words, ordinals)
    })
    .filter(({ cards }) => cards.length)
    .sort((a, b) => rateLanguage(b.course) - rateLanguage(a.course) || b.rating - a.rating)
  if (!best) return []
  const isTurned = languages && !checkTranslates(best.course, languages)
  return isTurned ? best.cards.map(({ front, back }) => ({ front: back, back: front })) : best.cards
}
