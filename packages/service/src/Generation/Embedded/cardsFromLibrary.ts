import type { CardRequest, Languages, MadeCard } from '../CardMaker.ts'
import { findNamedLanguages } from './cardsFromVocabulary.ts'
import { type Course, checkIsCountry, loadCourses } from './courses.ts'
import { LANGUAGE_CODES } from './everydayWords.ts'
import { checkIsMark, markLanguages } from './findNamedLanguage.ts'
import { LANGUAGES, listOrdinals, listTopicWords } from './listTopicWords.ts'

/** Endings of nouns and adjectives, without accents. English has only the "s", which is gone already. */
const ENDINGS = /^(?:[aeionrx]|e[mnrsx]|ao|oe|ne)?$/

/**
 * "Römischen" is what "römische" is, but "Funktionen" are no "funktionelle Gruppen". Japanese joins words, but a single
 * sign is part of many others.
 */
function checkIsAkin(word: string, known: string, language: string) {
  if (word === known) return true
  if (language === 'en') return false
  if (language === 'ja') return word.length > 1 && known.includes(word)
  let length = 0
  while (word[length] && word[length] === known[length]) length++
  return length > 3 && ENDINGS.test(word.slice(length)) && ENDINGS.test(known.slice(length))
}

/** A deck and what a prompt asks of it. */
interface Match {
  course: Course
  words: readonly string[]
  rating: number
}

/** From here on, a deck is named after the topic. Below, it only has the topic among its keywords. */
const NAMED = 0.5
const MENTIONED = 0.1

/** How well a deck's name fits a prompt, which may also name the subject: "Mathematics: rules of differentiation". */
function rate({ name, subject, field, teachesLanguage, language }: Course, words: readonly string[]) {
  const getShare = (names: readonly string[]) =>
    names.filter(known => words.some(word => checkIsAkin(word, known, language))).length / names.length
  const share = getShare(name)
  // "Psychology: terms and thinkers" is what "psychology" asks for, but "Spanish: food" is not all of Spanish.
  const rating = teachesLanguage ? share : Math.max(share, getShare(subject) / 2)
  // "History" is more than that of philosophy.
  const isField = words.every(word => field.includes(word))
  return (rating >= NAMED ? rating : MENTIONED * (1 + share)) + (isField ? MENTIONED : 0)
}

const checkIsIn = (word: string, texts: readonly string[], language: string) =>
  texts.some(known => checkIsAkin(word, known, language))

function checkMentions({ front, back }: MadeCard, words: readonly string[], language: string) {
  const texts = listTopicWords(`${front} ${back}`, language)
  return words.every(word => checkIsIn(word, texts, language))
}

/** Fewer cards are no deck. */
const FEWEST_MENTIONS = 4

/** The cards of a deck that a prompt asks for: of "muscles of the arm" only those that mention the arm. */
function selectCards({ course, words, rating }: Match, ordinals: readonly number[]) {
  const { cards, details, places, language } = course
  const others = words.filter(word => !checkIsIn(word, details, language))
  // "France" alone does not ask for the French Revolution.
  if (!others.length) return words.every(word => places.includes(word)) ? [] : cards
  if (rating < NAMED || ordinals.length) return []
  const mentioned = cards.filter(card => checkMentions(card, others, language))
  return mentioned.length < FEWEST_MENTIONS ? [] : mentioned
}

const turn = ({ front, back }: Languages): Languages => ({ front: back, back: front })

/** Decks about a language have its words on the front and their meaning in the language of the deck on the back. */
const checkTranslates = ({ subcategory, language }: Course, { front, back }: Languages) =>
  front.toLowerCase() === subcategory && LANGUAGE_CODES[back] === language

/** The words of a prompt's topic, for decks in the given language. */
function readTopic(text: string, language: string) {
  const marked = listTopicWords(markLanguages(text), language)
  return { words: listTopicWords(text, language), marked, isLanguage: marked.every(checkIsMark) }
}

/** The best deck about a topic, in the reader's language if there is one: "Biologie" is French and German. */
function findMatch({ text, languages, language }: CardRequest) {
  const ordinals = listOrdinals(text)
  const topics = new Map(LANGUAGES.map(code => [code, readTopic(text, code)]))
  const named = findNamedLanguages(text, language)
  const reader = named ? LANGUAGE_CODES[named.back] : language
  const rateLanguage = ({ course }: Match) => Number(course.language === language)
  const [best] = loadCourses()
    .filter(course => !languages || [languages, turn(languages)].some(both => checkTranslates(course, both)))
    .filter(course => !ordinals.length || course.ordinals.every(ordinal => ordinals.includes(ordinal)))
    .flatMap(course => {
      const topic = topics.get(course.language)
      // "Spanish" alone asks neither for Spanish literature nor for Spanish food.
      if (!topic || (topic.isLanguage && !course.name.every(checkIsMark))) return []
      const words = course.teachesLanguage ? topic.marked : topic.words
      const match = { course, words, rating: rate(course, words) }
      // To a French reader, German means "bonjour", not "hello", and decks about Napoleon should not be in German.
      const isForeign = reader !== undefined && course.language !== reader
      if (!languages && isForeign && (course.teachesLanguage || match.rating < NAMED)) return []
      const cards = selectCards(match, ordinals)
      if (!cards.length) return []
      const isWhole = cards.length === course.cards.length
      const isNamed = match.rating >= NAMED
      const first = isNamed ? [] : cards.filter(card => checkMentions(card, words, course.language))
      return { ...match, cards, isWhole, isNamed, first }
    })
    .sort(
      (a, b) =>
        rateLanguage(b) - rateLanguage(a) ||
        Number(b.isWhole) - Number(a.isWhole) ||
        b.rating - a.rating ||
        // Formulas and statistics both go with "probability", but statistics says more about it.
        b.first.length - a.first.length,
    )
  return best
}

/** No deck is about the lungs alone, but several have cards about them. */
export function createCardsFromMentions({ text, language = '' }: CardRequest): MadeCard[] {
  const { words, isLanguage } = readTopic(text, language)
  if (isLanguage || words.some(word => checkIsCountry(word, language))) return []
  const mentions = loadCourses()
    .filter(course => course.language === language && !course.teachesLanguage)
    .flatMap(({ cards, category }) =>
      cards.filter(card => checkMentions(card, words, language)).map(card => ({ card, category })),
    )
  // "Functions" are something else in maths than in biology.
  const [most = []] = [...Map.groupBy(mentions, ({ category }) => category).values()].sort(
    (a, b) => b.length - a.length,
  )
  if (most.length < FEWEST_MENTIONS) return []
  const cards = most.map(({ card }) => card)
  // What the lungs do comes before questions that only mention them.
  const first = cards.filter(({ front }) => {
    const terms = listTopicWords(front, language)
    return terms.length === words.length && words.every(word => checkIsIn(word, terms, language))
  })
  return [...first, ...cards.filter(card => !first.includes(card))]
}

/** The library's cards about a topic, and whether their deck is named after it, or after each of its words. */
export function createCardsFromLibrary(request: CardRequest) {
  const best = findMatch(request)
  if (!best) return { cards: [], isNamed: false, isExact: false }
  const { course, words, cards, isNamed, first } = best
  // The theorem of Pythagoras stands first among the formulas when a prompt asks for it.
  const sorted = [...first, ...cards.filter(card => !first.includes(card))]
  const isTurned = request.languages && !checkTranslates(course, request.languages)
  return {
    cards: isTurned ? sorted.map(({ front, back }) => ({ front: back, back: front })) : sorted,
    isNamed,
    isExact: words.every(word => checkIsIn(word, course.name, course.language)),
  }
}
