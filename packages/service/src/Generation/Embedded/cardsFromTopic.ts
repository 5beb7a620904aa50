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
  return meanings.every(meaning => meaning && !meaning.isProperName)
    ? meanings.flatMap((meaning, index) => (meaning && createCard(meaning, names[index] ?? '', format)) ?? [])
    : []
}

/**
 * Cards for a bare topic: its terms with their meaning, the best known first. Nothing about countries, people and other
 * proper names: the dictionary is twenty years old, and Etna has been active since.
 */
export function createCardsFromTopic(dictionary: Dictionary, prompt: string, format: Format): MadeCard[] {
  const listed = createCardsFromList(dictionary, prompt, format)
  if (listed.length) return listed
  // Java is an island before it is a coffee.
  if (dictionary.find(prompt)[0]?.isProperName) return []
  const found = findTerms(dictionary, prompt)
  if (found.some(({ meaning, steps }) => steps === 0 && meaning.isProperName)) return []
  const terms = found.filter(({ meaning }) => !meaning.isProperName)
  const counts = dictionary.countWords()
  const rate = ({ meaning, steps }: Term) =>
    steps === 0
      ? Number.POSITIVE_INFINITY
      : Math.min(BEST_KNOWN, getFamiliarity(meaning.names[0] ?? '', counts)) - 2 * steps
  const ratings = new Map(terms.map(term => [term, rate(term)]))
  const cards = new Map<string, MadeCard>()
  for (const { meaning } of terms.sort((a, b) => (ratings.get(b) ?? 0) - (ratings.get(a) ?? 0))) {
    const [name = ''] = meaning.names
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

const LONGEST_DEFINITION = 200

/** Drops "(biology)" before a definition, and the asides of a long one. */
function shorten(definition: string) {
  const whole = definition.replace(/^\([^)]*\)\s*/, '')
  const text = whole.length <= LONGEST_DEFINITION ? whole : whole.replace(/\s*\([^)]{40,}\)/g, '')
  if (text.length <= LONGEST_DEFINITION) return text
  const end = text.lastIndexOf(';', LONGEST_DEFINITION)
  return end > 0 ? text.slice(0, end) : text
}

function createCard(meaning: Meaning, name: string, format: Format): MadeCard | undefined {
  const definition = shorten(meaning.definition)
  if (format === 'definition') return { front: capitalise(name), back: capitalise(definition) }
  // The question must not hold its answer.
  const words = name.toLowerCase().split(/[\s-]/)
  if (words.some(word => word.length > 3 && definition.toLowerCase().includes(word.slice(0, -1))))
    return undefined
  const question = /^(an?|the|any|one) /i.test(definition)
    ? `What do you call ${definition}?`
    : `Which word means “${definition}”?`
  return { front: question, back: capitalise(name) }
}
