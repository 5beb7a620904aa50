import type { MadeCard } from '../CardMaker.ts'
import type { Dictionary, Meaning } from './Dictionary.ts'
import { findTerms, type Term } from './findTerms.ts'
import { capitalise } from './wording.ts'

type Format = 'definition' | 'question'

/** "Osmosis, diffusion, active transport" asks for these terms and no others. */
function createCardsFromList(dictionary: Dictionary, prompt: string, format: Format): MadeCard[] {
  const names = prompt.split(/[,;\n]/).map(name => name.trim())
  if (names.length < 3) return []
  const meanings = names.map(name => dictionary.find(name)[0])
  return meanings.every(Boolean)
    ? meanings.flatMap((meaning, index) => (meaning && createCard(meaning, names[index] ?? '', format)) ?? [])
    : []
}

/** Cards for a bare topic: its terms with their meaning, the best known first. */
export function createCardsFromTopic(dictionary: Dictionary, prompt: string, format: Format): MadeCard[] {
  const listed = createCardsFromList(dictionary, prompt, format)
  if (listed.length) return listed
  const terms = findTerms(dictionary, prompt)
  if (!terms.length) return []
  const counts = dictionary.countWords()
  const rate = ({ meaning, steps }: Term) =>
    steps === 0
      ? Number.POSITIVE_INFINITY
      : Math.min(BEST_KNOWN, getFamiliarity(getName(meaning, counts), counts)) - 2 * steps
  const ratings = new Map(terms.map(term => [term, rate(term)]))
  const cards = new Map<string, MadeCard>()
  for (const { meaning } of terms.sort((a, b) => (ratings.get(b) ?? 0) - (ratings.get(a) ?? 0))) {
    const name = getName(meaning, counts)
    const card = createCard(meaning, name, format)
    if (card && !cards.has(name.toLowerCase())) cards.set(name.toLowerCase(), card)
  }
  return [...cards.values()]
}

/** Above it, all words count as common: "water" is no better a term of chemistry than "acid". */
const BEST_KNOWN = 6

/** A name is as well known as its rarest word. */
const getFamiliarity = (name: string, counts: ReadonlyMap<string, number>) => {
  const words = name.toLowerCase().match(/[a-z]{2,}/g) ?? []
  return Math.log2(1 + Math.min(...words.map(word => counts.get(word) ?? 0))) - words.length
}

/** "Adams" is one of several, "John Adams" is not; Warsaw is better known than Warszawa. */
function getName({ names, isProperName, definition }: Meaning, counts: ReadonlyMap<string, number>) {
  const [first = ''] = names
  if (!isProperName) return first
  const full = names.find(name => name !== first && name.endsWith(` ${first}`))
  if (full) return full
  const isForeign = getFamiliarity(first, counts) < 1
  const others = isForeign ? names.filter(name => !name.includes(' ') && !definition.includes(name)) : []
  return others.sort((a, b) => getFamiliarity(b, counts) - getFamiliarity(a, counts))[0] ?? first
}

const LONGEST_DEFINITION = 200

/** Drops "(biology)" before a definition, and the asides of a long one. */
function shorten(definition: string) {
  const whole = definition.replace(/^\([^)]*\)\s*/, '')
  const text = whole.length <= LONGEST_DEFINITION ? whole : whole.replace(/\s*\([^)]{40,}\)/g, '')
  if (text.length <= LONGEST_DEFINITION) return text
  const end = text.lastIndexOf(';', LONGEST_DEFINITION)
  return end > 0 ? text.slice(0, end) : text
}

const IS_PERSON = /\((?:born |c?a?\.? ?)?\d{3,4}|\b(?:god|goddess|emperor|king|queen|writer|physicist)\b/i

function createCard(meaning: Meaning, name: string, format: Format): MadeCard | undefined {
  const definition = shorten(meaning.definition)
  if (format === 'definition') return { front: capitalise(name), back: capitalise(definition) }
  // The question must not hold its answer.
  const words = name.toLowerCase().split(/[\s-]/)
  if (words.some(word => word.length > 3 && definition.toLowerCase().includes(word.slice(0, -1))))
    return undefined
  return { front: createQuestion(definition, meaning.isProperName), back: capitalise(name) }
}

function createQuestion(definition: string, isProperName: boolean) {
  if (isProperName)
    return `${IS_PERSON.test(definition) ? 'Who' : 'What'} is described here? ${capitalise(definition)}`
  return /^(an?|the|any|one) /i.test(definition)
    ? `What do you call ${definition}?`
    : `Which word means “${definition}”?`
}
