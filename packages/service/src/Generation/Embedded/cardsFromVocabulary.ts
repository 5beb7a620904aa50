import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import type { MadeCard } from '../CardMaker.ts'
import { listTopicWords } from './listTopicWords.ts'

/** The languages in which the pictures of the Unicode standard have names. */
export const LANGUAGE_CODES: Readonly<Record<string, string>> = {
  Bengali: 'bn',
  Chinese: 'zh',
  Danish: 'da',
  Dutch: 'nl',
  English: 'en',
  Estonian: 'et',
  Finnish: 'fi',
  French: 'fr',
  German: 'de',
  Hindi: 'hi',
  Hungarian: 'hu',
  Italian: 'it',
  Japanese: 'ja',
  Korean: 'ko',
  Lithuanian: 'lt',
  Malay: 'ms',
  Norwegian: 'nb',
  Polish: 'pl',
  Portuguese: 'pt',
  Russian: 'ru',
  Spanish: 'es',
  Swedish: 'sv',
  Thai: 'th',
  Ukrainian: 'uk',
  Vietnamese: 'vi',
}

interface Thing {
  hexcode: string
  label: string
  tags?: string[]
  group?: number
  subgroup?: number
  gender?: number
}

/** Groups of things that have a name of their own, by what people call them. The rest are faces, signs and flags. */
const GROUPS: readonly [subgroup: number, words: string][] = [
  [42, 'food fruit fruits'],
  [43, 'food vegetable vegetables'],
  [44, 'food meal meals dish dishes restaurant eating'],
  [47, 'drink drinks beverage beverages restaurant'],
  [34, 'animal animals mammal mammals pet pets zoo farm'],
  [35, 'animal animals bird birds'],
  [38, 'animal animals sea ocean fish'],
  [39, 'animal animals insect insects bug bugs'],
  [81, 'house home household furniture'],
  [65, 'clothes clothing clothes fashion wear'],
  [22, 'body anatomy doctor'],
  [51, 'building buildings city town house houses'],
  [54, 'transport traffic travel vehicle vehicles car cars'],
  [56, 'transport travel airport plane'],
  [55, 'transport travel boat boats ship ships'],
  [40, 'plant plants flower flowers garden nature'],
  [41, 'plant plants tree trees garden nature'],
  [59, 'weather sky'],
  [46, 'food dessert desserts sweet sweets'],
  [48, 'kitchen cutlery restaurant dishes'],
  [50, 'landscape geography nature'],
  [62, 'sport sports'],
  [68, 'music instrument instruments'],
  [78, 'tool tools'],
  [76, 'office work business'],
  [72, 'school office book books'],
  [80, 'medicine medical doctor hospital health'],
  [70, 'computer computers technology'],
  [36, 'animal animals amphibian'],
  [37, 'animal animals reptile reptiles'],
]
const GROUP_ORDER = GROUPS.map(([subgroup]) => subgroup)

const load = (file: string) =>
  JSON.parse(readFileSync(createRequire(import.meta.filename).resolve(`emojibase-data/${file}.json`), 'utf8'))
const loadThings = (code: string): Thing[] => load(`${code}/data`)
const loadGroups = (code: string): Record<'groups' | 'subgroups', { order: number; message: string }[]> =>
  load(`${code}/messages`)

/** "Man rowing boat", "arrow (left)" and "Arzt/Ärztin" are no words to learn. */
const isWord = (label: string) =>
  label.split(' ').length <= 2 && !/[()/:]|face|gesicht|\bcara\b|の顔/i.test(label)

const NO_TOPIC =
  /^(a|an|and|basic|basics|beginners?|cards?|common|english|essential|everyday|first|flashcards?|for|from|important|in|into|learn|most|my|nouns?|of|the|to|top|translate|translation|useful|vocab|vocabulary|words?|\d+)$/i

/** One or two things have a word in common with a topic by chance. */
const FEW = 3

/** In the app's other languages, things are found by their names and those of their groups: "Essen und Trinken", "ropa". */
function findInOtherLanguage(prompt: string, things: readonly Thing[]) {
  const words = [...listTopicWords(prompt)]
  const rated = ['de', 'es', 'fr', 'ja', 'pt'].flatMap(code => {
    const { groups, subgroups } = loadGroups(code)
    const known = new Map(loadThings(code).map(thing => [thing.hexcode, thing]))
    return things.map(thing => {
      const { label = '', tags = [] } = known.get(thing.hexcode) ?? {}
      const inGroup = groups.find(({ order }) => order === thing.group)?.message
      const inSubgroup = subgroups.find(({ order }) => order === thing.subgroup)?.message
      const names = listTopicWords([label, ...tags, inGroup, inSubgroup].join(' '))
      return { thing, rating: words.filter(word => names.has(word)).length }
    })
  })
  const select = (least: number) => [
    ...new Set(rated.filter(({ rating }) => rating >= least).map(({ thing }) => thing)),
  ]
  // "Obst und Gemüse" is both, and not only the tomato.
  const found = [words.length, 1].map(select).find(({ length }) => length >= FEW)
  return found ?? []
}

/** Everyday words in two languages. None when the languages are not known, or nothing is known about the topic. */
export function createCardsFromVocabulary(prompt: string, front: string, back: string): MadeCard[] {
  const [frontCode, backCode] = [LANGUAGE_CODES[front], LANGUAGE_CODES[back]]
  if (!frontCode || !backCode) return []
  const names = new Set(Object.keys(LANGUAGE_CODES).map(name => name.toLowerCase()))
  const words = (prompt.toLowerCase().match(/\p{L}+|\d+/gu) ?? []).filter(
    word => !NO_TOPIC.test(word) && !names.has(word),
  )
  const things = loadThings('en').filter(
    ({ label, subgroup, gender }) =>
      gender === undefined && GROUP_ORDER.includes(subgroup ?? -1) && isWord(label),
  )
  const inGroup = new Set(
    GROUPS.filter(([, names]) => words.some(word => names.split(' ').includes(word))).map(
      ([subgroup]) => subgroup,
    ),
  )
  const isOpen = !words.length || !listTopicWords(prompt).size
  const found = isOpen
    ? things.filter(({ label }) => !label.includes(' '))
    : things.filter(
        ({ subgroup = -1, tags = [], label }) =>
          inGroup.has(subgroup) || (!inGroup.size && words.some(word => [label, ...tags].includes(word))),
      )
  const wanted = found.length ? found : findInOtherLanguage(prompt, things)
  const [fronts, backs] = [frontCode, backCode].map(
    code => new Map(loadThings(code).map(({ hexcode, label }) => [hexcode, label])),
  )
  const cards = new Map<string, MadeCard>()
  for (const { hexcode } of isOpen ? mix(wanted) : sortByGroup(wanted)) {
    const [question = '', answer = ''] = [fronts?.get(hexcode), backs?.get(hexcode)]
    const isAsked = question && answer && question.toLowerCase() !== answer.toLowerCase()
    if (isAsked && isWord(question) && isWord(answer) && !cards.has(question)) {
      cards.set(question, { front: question, back: answer })
    }
  }
  return [...cards.values()]
}

const sortByGroup = (things: readonly Thing[]) =>
  things.toSorted((a, b) => GROUP_ORDER.indexOf(a.subgroup ?? 0) - GROUP_ORDER.indexOf(b.subgroup ?? 0))

/** A little of everything: the first of each group, then the second. */
function mix(things: readonly Thing[]) {
  const groups = [...Map.groupBy(sortByGroup(things), ({ subgroup }) => subgroup).values()]
  const longest = Math.max(0, ...groups.map(group => group.length))
  return Array.from({ length: longest }, (_, index) => groups.flatMap(group => group[index] ?? [])).flat()
}

/** A word of any language that the app speaks, in the app's own; in English for somebody who uses the app in another. */
export function findTranslation(word: string, language: string) {
  const codes = ['en', 'de', 'es', 'fr', 'ja', 'pt']
  const wanted = word.toLowerCase()
  for (const code of codes) {
    const thing = loadThings(code).find(({ label }) => label.toLowerCase() === wanted)
    if (!thing) continue
    const target = code === language ? (code === 'en' ? 'es' : 'en') : language
    return loadThings(codes.includes(target) ? target : 'en').find(({ hexcode }) => hexcode === thing.hexcode)
      ?.label
  }
  return undefined
}
