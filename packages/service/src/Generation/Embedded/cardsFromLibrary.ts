import type { CardRequest, Languages, MadeCard } from '../CardMaker.ts'
import { checkIsEveryday, findNamedLanguages } from './cardsFromVocabulary.ts'
import { type Course, checkIsCountry, loadCourses } from './courses.ts'
import { LANGUAGE_CODES } from './everydayWords.ts'
import { checkIsMark, checkNeedsName, markLanguages } from './findNamedLanguage.ts'
import { LANGUAGES, listOrdinals, listTopicWords } from './listTopicWords.ts'
import { checkIsAkin, checkIsIn, checkIsTerm, checkMentions, sortByTopic } from './topicWords.ts'

/** A deck and what a prompt asks of it. */
interface Match {
  course: Course
  words: readonly string[]
  rating: number
}

/** From here on, a deck is named after the topic. Below, it only has the topic among its keywords. */
const NAMED = 0.5
const MENTIONED = 0.1
/** "The human body: organs" is nearer to "human body" than "Muscles of the body" are. */
const SUBJECT = 0.7

/** How well a deck's name fits a prompt, which may also name the subject: "Mathematics: rules of differentiation". */
function rate({ name, subject, field, teachesLanguage, language }: Course, words: readonly string[]) {
  const getShare = (names: readonly string[]) =>
    names.filter(known => words.some(word => checkIsAkin(word, known, language))).length / names.length
  const share = getShare(name)
  // "Psychology: terms and thinkers" is what "psychology" asks for, but "Spanish: food" is not all of Spanish.
  const rating = teachesLanguage ? share : Math.max(share, getShare(subject) * SUBJECT)
  // "History" is more than that of philosophy.
  const isField = words.every(word => field.includes(word))
  return (rating >= NAMED ? rating : MENTIONED * (1 + share)) + (isField ? MENTIONED : 0)
}

/** Fewer cards are no deck, and need the rest of theirs. */
const FEWEST_MENTIONS = 4

/** Everyday words mean what they say: "stylo" is no "style". */
const checkCovers = ({ details, language }: Course, word: string) =>
  details.includes(word) || (!checkIsEveryday([word], language) && checkIsIn(word, details, language))

/**
 * The cards of a deck that a prompt asks for: of "muscles of the arm" only those that mention the arm. Where these are
 * few, as for "Python loops", the whole deck goes with them if the prompt has all of its name.
 */
function selectCards({ course, words, rating }: Match, ordinals: readonly number[]) {
  const { cards, teachesLanguage, language } = course
  const others = words.filter(word => !checkCovers(course, word))
  // "France" alone does not ask for the French Revolution.
  if (!others.length) return words.every(word => checkIsCountry(word, language)) ? [] : cards
  if (rating < NAMED || ordinals.length) return []
  const mentioned = cards.filter(card => checkMentions(card, others, language))
  if (mentioned.length >= FEWEST_MENTIONS) return mentioned
  return mentioned.length && rating >= 1 && !teachesLanguage ? cards : []
}

/**
 * A deck in another language than the reader's must be meant: "fotosíntese" is no Spanish, and the German "System" asks
 * for no English digestive system.
 */
const checkIsExact = ({ course, words, rating }: Match) =>
  rating >= (words.length > 1 ? NAMED : SUBJECT) && words.every(word => course.details.includes(word))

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
      if (!languages && course.name.some(word => checkNeedsName(word) && !words.includes(word))) return []
      const match = { course, words, rating: rate(course, words) }
      // To a French reader, German means "bonjour", not "hello", and decks about Napoleon should not be in German.
      const isForeign = reader !== undefined && course.language !== reader
      if (!languages && isForeign && (course.teachesLanguage || !checkIsExact(match))) return []
      const cards = selectCards(match, ordinals)
      if (!cards.length) return []
      const isWhole = words.every(word => checkCovers(course, word))
      const isNamed = match.rating >= NAMED
      const mentions = isNamed ? 0 : cards.filter(card => checkMentions(card, words, course.language)).length
      return { ...match, cards, isWhole, isNamed, mentions }
    })
    .sort(
      (a, b) =>
        rateLanguage(b) - rateLanguage(a) ||
        Number(b.isWhole) - Number(a.isWhole) ||
        b.rating - a.rating ||
        // Formulas and statistics both go with "probability", but statistics says more about it.
        b.mentions - a.mentions,
    )
  return best
}

const countCards = (decks: readonly { cards: readonly MadeCard[] }[]) =>
  decks.reduce((count, { cards }) => count + cards.length, 0)

/** No deck is about the lungs alone, but several have cards about them. The rest of the best deck follows these. */
export function createCardsFromMentions({ text, language = '' }: CardRequest): MadeCard[] {
  const { words, isLanguage } = readTopic(text, language)
  if (isLanguage || checkIsEveryday(words, language)) return []
  if (words.some(word => checkIsCountry(word, language))) return []
  const mentions = loadCourses()
    .filter(course => course.language === language && !course.teachesLanguage)
    .map(course => ({ course, cards: course.cards.filter(card => checkMentions(card, words, language)) }))
    .sort((a, b) => b.cards.length - a.cards.length)
  // "Functions" are something else in maths than in biology.
  const [decks = []] = [...Map.groupBy(mentions, ({ course }) => course.category).values()].sort(
    (a, b) => countCards(b) - countCards(a),
  )
  const cards = sortByTopic(
    decks.flatMap(deck => deck.cards),
    words,
    { name: [], language },
  )
  const home = decks.find(deck => deck.cards.some(card => checkIsTerm(card, words, language)))?.course
  if (!home) return cards.length < FEWEST_MENTIONS ? [] : cards
  return [...new Set([...cards, ...sortByTopic(home.cards, words, home)])]
}

/** The library's cards about a topic, and whether their deck is named after it, or after each of its words. */
export function createCardsFromLibrary(request: CardRequest) {
  const best = findMatch(request)
  if (!best) return { cards: [], isNamed: false, isExact: false }
  const { course, words, cards, isNamed } = best
  // The theorem of Pythagoras stands first among the formulas when a prompt asks for it, even as "Maths: Pythagoras".
  const topic = readTopic(request.text.split(/[:：]/).at(-1) ?? '', course.language)
  const sorted = sortByTopic(cards, course.teachesLanguage ? topic.marked : topic.words, course)
  const isTurned = request.languages && !checkTranslates(course, request.languages)
  return {
    cards: isTurned ? sorted.map(({ front, back }) => ({ front: back, back: front })) : sorted,
    isNamed,
    isExact: words.every(word => checkIsIn(word, course.name, course.language)),
  }
}
