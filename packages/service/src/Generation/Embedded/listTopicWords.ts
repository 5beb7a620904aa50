import { FILLING } from './fillingWords.ts'

/** The languages of prompts and of the library's decks. */
export const LANGUAGES = Object.keys(FILLING)

const FILLING_WORDS = new Map(
  Object.entries(FILLING).map(([code, words]) => [code, new Set(words.split(/\s+/))]),
)
const ALL_FILLING = new Set([...FILLING_WORDS.values()].flatMap(words => [...words]))

/** Numbers that tell the world wars apart. In "Chimie première" the number says nothing, as the deck has none. */
const ORDINALS: readonly [number, RegExp][] = [
  [1, /^(?:1|first|erste[nrs]?|primer[ao]?s?|premi(?:er|ère)s?|primeir[ao]s?|第一次|第1次)$/],
  [2, /^(?:2|ii|second|zweite[nrs]?|segund[ao]s?|seconde|deuxième|第二次|第2次)$/],
]
const findOrdinal = (word: string) => ORDINALS.find(([, names]) => names.test(word))?.[0]

const SEGMENTER = new Intl.Segmenter('ja', { granularity: 'word' })

/** Splits a text into words in small letters. Japanese has no blanks between words. */
export const splitWords = (text: string) =>
  (
    text
      .replace(/(?<=\p{L} )I(?=$|[:.,;])/gu, '1')
      .toLowerCase()
      .match(/[\p{L}\p{M}]+|\d+/gu) ?? []
  ).flatMap(part => [...SEGMENTER.segment(part)].map(({ segment }) => segment))

export const listOrdinals = (text: string) => splitWords(text).flatMap(word => findOrdinal(word) ?? [])

/** Accents are often left out. Marks of other scripts make other letters. */
export const dropAccents = (word: string) =>
  word
    .normalize('NFD')
    .replace(/(?<=\p{Script=Latin})\p{M}+/gu, '')
    .normalize('NFC')

/** "Planètes" are what "planete" is. */
export const simplify = (word: string) => dropAccents(word).replace(/(?<=...)s$/, '')

/** Years are topics, the numbers of cards, grades and chapters are not. */
const checkIsNumber = (word: string) => /^\d{1,3}$/.test(word)

export const checkIsFilling = (word: string) => ALL_FILLING.has(word) || checkIsNumber(word)

/** What a prompt or the name of a deck is about, read in the given language. */
export const listTopicWords = (text: string, language: string) => [
  ...new Set(
    splitWords(text)
      .filter(word => !FILLING_WORDS.get(language)?.has(word) && !checkIsNumber(word) && !findOrdinal(word))
      .map(simplify),
  ),
]
