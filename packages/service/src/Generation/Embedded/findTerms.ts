import type { Dictionary, Meaning } from './Dictionary.ts'
import { escapePattern } from './wording.ts'

/** Words of a prompt that say what to do, not what the topic is. */
const REQUEST_WORDS = new Set(
  `a about all an and are as at basic basics be by can card cards chapter common concept concepts course create
  deck definition definitions do does each essential everything example examples exam fact facts famous flashcard
  flashcards for from fundamental fundamentals general generate get give glossary help how i idea ideas important in
  including into introduction introductory is it its key know knowledge learn lesson lessons list main make many me
  meaning meanings most my names of on or our people please quiz school some study studying tell term terminology
  terms test that the their them theme themes things this to top topic topics understand unit university us use
  used vocab vocabulary want was were what when which who why will with word words work works you your`.split(
    /\s+/,
  ),
)

const KINDS: readonly string[] = ['~', '~i']
const PARTS: readonly string[] = ['%p', '%m', '%s']
/** Leads from a field of knowledge to its words. */
const FIELD_WORDS: readonly string[] = ['-c']

/** "Parts of the cell" asks where to go from the cell. "Laws of thermodynamics" may mean the word itself. */
const LEAD_WORDS = new Map<string, readonly string[]>([
  ...['part', 'structure', 'component', 'member'].map(word => [word, PARTS] as const),
  ...['breed', 'branch', 'class', 'group', 'kind', 'sort', 'type', 'variety'].map(
    word => [word, KINDS] as const,
  ),
  ...['law', 'rule', 'period', 'theory'].map(word => [word, [...FIELD_WORDS, ...KINDS]] as const),
])

const ENDINGS: readonly [RegExp, string][] = [
  [/(ss|us|is)$/i, '$1'],
  [/ies$/i, 'y'],
  [/(\w{3}o)es$/i, '$1'],
  [/(x|ch|sh|ss|z)es$/i, '$1'],
  [/s$/i, ''],
]

function toSingular(word: string) {
  const rule = ENDINGS.find(([ending]) => ending.test(word))
  return rule ? word.replace(...rule) : word
}

interface Phrase {
  /** The phrase in the singular, as in definitions. */
  text: string
  /** The meanings of the singular and of the written form, each with the commonest first. */
  forms: Meaning[][]
}

const LONGEST_PHRASE = 4
/** Later meanings in the dictionary are rare, and a bare word does not ask for them. */
const MOST_MEANINGS = 6

/** The longest nouns that the dictionary knows, from left to right. Other words that say something stand alone. */
function splitPhrases(dictionary: Dictionary, text: string): Phrase[] {
  const words = text.match(/[\p{L}\p{N}][\p{L}\p{N}'’.-]*/gu) ?? []
  const phrases: Phrase[] = []
  for (let start = 0; start < words.length; ) {
    let length = Math.min(LONGEST_PHRASE, words.length - start)
    for (; length > 0; length--) {
      const chosen = words.slice(start, start + length)
      if (chosen.every(word => REQUEST_WORDS.has(word.toLowerCase()))) continue
      const first = chosen.slice(0, -1)
      const last = chosen.at(-1) ?? ''
      const names = [chosen.map(toSingular), [...first, toSingular(last)], chosen]
      const known = [...new Set(names.map(name => name.join(' ')))]
        .map(text => ({ text, meanings: dictionary.find(text).slice(0, MOST_MEANINGS) }))
        .filter(({ meanings }) => meanings.length)
      if (!known.length && length > 1) continue
      // "Statistics" is more than many a statistic.
      phrases.push({
        text: known[0]?.text ?? chosen.map(toSingular).join(' '),
        forms: known.map(({ meanings }) => meanings),
      })
      break
    }
    start += Math.max(1, length)
  }
  return phrases
}

const ALL_LEADS = [...FIELD_WORDS, ...KINDS, ...PARTS]
const DEEPEST = 5

/** The words of a field lead to their kinds, kinds to further kinds, parts to smaller parts. */
const getNextLeads = (lead: string, isField: boolean) => {
  if (PARTS.includes(lead)) return PARTS
  return isField && lead === '~' ? [...KINDS, ...FIELD_WORDS] : KINDS
}

/** Everything that a meaning leads to, with the number of steps. */
function follow(dictionary: Dictionary, start: Meaning, leads: readonly string[]) {
  const isField = start.links.some(({ kind }) => FIELD_WORDS.includes(kind))
  const found = new Map([[start.offset, { steps: 0, leads }]])
  for (const [offset, { steps, leads: next }] of found) {
    if (steps === DEEPEST) continue
    for (const { kind, offset: target } of dictionary.read(offset).links) {
      if (!next.includes(kind) || found.has(target)) continue
      found.set(target, { steps: steps + 1, leads: getNextLeads(kind, isField) })
    }
  }
  return new Map([...found].map(([offset, { steps }]) => [offset, steps]))
}

const createPattern = (phrases: readonly string[]) =>
  new RegExp(`\\b(${phrases.filter(Boolean).map(escapePattern).join('|')})(e?s|n)?\\b`, 'i')

/** "Mathematics" is in "the mathematical process of obtaining the derivative". */
const createStemPattern = (phrase: string) => new RegExp(`\\b${escapePattern(phrase.slice(0, 6))}`, 'i')

const mentions = ({ names, definition }: Meaning, pattern: RegExp) =>
  pattern.test(definition) || names.some(name => pattern.test(name))

export interface Term {
  meaning: Meaning
  /** Steps from the topic, which is 0 itself. */
  steps: number
}

const FEW = 3

/** "Photosynthesis and respiration" have little in common. */
const TWO_TOPICS = /^(.*[:;] )?(.+?) (?:and|&|or|vs\.?|versus) (.+)$/i

/**
 * The terms that belong to a topic. "Biology: parts of the cell" is about the cell, in the sense of biology; "bones
 * of the hand" is about what belongs to both.
 */
export function findTerms(dictionary: Dictionary, prompt: string): Term[] {
  const parts = prompt
    .replace(/\blearning about\b|\b\d+\s+(\p{L}+\s+)?(flash\s?)?cards?\b/giu, '')
    .split(/[:;,.\n–—]|\s-\s/)
    .map(part => splitPhrases(dictionary, part))
    .filter(phrases => phrases.length)
  const phrases = parts.at(-1) ?? []
  const context = parts.slice(0, -1).flat()
  const lead = phrases.find(({ text }) => LEAD_WORDS.has(text.toLowerCase()))
  const leads = LEAD_WORDS.get(lead?.text.toLowerCase() ?? '')
  const rest = phrases.filter(phrase => phrase !== lead)
  const single = phrases.flatMap(({ text }) =>
    text.split(' ').flatMap(word => splitPhrases(dictionary, word)),
  )

  const attempts = [
    () => (leads && rest.length ? findShared(dictionary, rest, context, leads) : []),
    () => findShared(dictionary, phrases, context, ALL_LEADS),
    () => (single.length > phrases.length ? findShared(dictionary, single, context, ALL_LEADS) : []),
  ]
  for (const attempt of attempts) {
    const terms = attempt()
    if (terms.length >= FEW) return terms
  }
  const [, subject = '', first = '', second = ''] = TWO_TOPICS.exec(prompt) ?? []
  const topics = [first, second].map(topic => subject + topic)
  // "Bases" beside acids would be camps: only words that mean little else are safe.
  const areClear = [first, second].every(topic => {
    const count = dictionary.find(toSingular(topic)).length
    return count > 0 && count <= FEW
  })
  return areClear ? topics.flatMap(topic => findTerms(dictionary, topic)) : []
}

function findShared(
  dictionary: Dictionary,
  phrases: readonly Phrase[],
  context: readonly Phrase[],
  leads: readonly string[],
): Term[] {
  const limits = new Map(phrases.map(phrase => [phrase, createLimit(dictionary, phrase)]))
  const tries = phrases.flatMap(phrase => {
    const others = phrases.filter(other => other !== phrase).flatMap(other => limits.get(other) ?? [])
    return phrase.forms.flatMap(meanings =>
      meanings.map((meaning, index) => {
        const steps = follow(dictionary, meaning, leads)
        const size = steps.size
        if (phrases.length === 1 && leads === ALL_LEADS)
          addMentions(dictionary, { phrase, meaning, steps, context })
        const found = [...steps].map(([offset, count]) => ({
          meaning: dictionary.read(offset),
          steps: count,
        }))
        const { terms, isSure } = selectWithin(found, others)
        const wealth = Math.min(4, Math.log2(others.length ? 1 + terms.length : size))
        const rating = wealth + rateSense(meaning, context) + (isSure && others.length ? 5 : 0) - index
        return { terms, rating }
      }),
    )
  })
  return tries.sort((a, b) => b.rating - a.rating)[0]?.terms ?? []
}

type Limit = ReturnType<typeof createLimit>

/** The terms that belong to all other phrases too. Where these are too few, it is enough to mention them. */
function selectWithin(terms: readonly Term[], limits: readonly Limit[]) {
  const inside = terms.filter(({ meaning }) => limits.every(({ members }) => members.has(meaning.offset)))
  if (inside.length >= FEW) return { terms: inside, isSure: true }
  const near = terms.filter(({ meaning }) =>
    limits.every(({ members, pattern }) => members.has(meaning.offset) || mentions(meaning, pattern)),
  )
  return { terms: near, isSure: false }
}

/** How likely a meaning is the intended one: it belongs to the named field, or is a field of knowledge itself. */
function rateSense(meaning: Meaning, context: readonly Phrase[]) {
  const fit = context.filter(({ text }) => mentions(meaning, createStemPattern(text))).length
  const isField =
    /\bbranch of (?!the\b)/.test(meaning.definition) ||
    meaning.links.filter(({ kind }) => FIELD_WORDS.includes(kind)).length > 10
  return 5 * fit + (isField ? 3 : 0)
}

/** Limits terms to a phrase such as "the hand": they are a part of it, or explained by it or by one of its parts. */
function createLimit(dictionary: Dictionary, { text, forms }: Phrase) {
  const common = forms.flatMap(meanings => meanings.slice(0, 3))
  const members = new Set(
    common.flatMap(meaning => [...follow(dictionary, meaning, [...PARTS, ...KINDS]).keys()]),
  )
  const parts = common.flatMap(({ links }) =>
    links.filter(({ kind }) => kind === '%p').map(({ offset }) => dictionary.read(offset).names[0] ?? ''),
  )
  // "American" is explained as "a native or inhabitant of the United States".
  const homes = common.flatMap(
    ({ definition }) => /^a native or inhabitant of (?:the )?([A-Z][\w ]+)/.exec(definition)?.[1] ?? [],
  )
  return { members, pattern: createPattern([text, ...parts.slice(0, 20), ...homes]) }
}

const MOST_MENTIONS = 150

/** An event leads to few words, but those that belong to it are explained by its name. */
function addMentions(
  dictionary: Dictionary,
  {
    phrase,
    meaning,
    steps,
    context,
  }: { phrase: Phrase; meaning: Meaning; steps: Map<number, number>; context: readonly Phrase[] },
) {
  if (steps.size > 5 && !meaning.isProperName) return
  const pattern = createPattern([phrase.text])
  // A word with several meanings may stand for any of them; the field that was named tells them apart.
  const isAmbiguous = phrase.forms.flat().length > 1
  const fields = isAmbiguous ? context.map(({ text }) => createStemPattern(text)) : []
  // In the dictionary's spelling, since phones begin every prompt with a capital.
  const name = meaning.names.find(known => known.toLowerCase() === phrase.text.toLowerCase())
  const offsets = dictionary.search(name ?? phrase.text).filter(offset => {
    const { definition } = dictionary.read(offset)
    return pattern.test(definition) && fields.every(field => field.test(definition))
  })
  if (offsets.length > MOST_MENTIONS) return
  for (const offset of offsets) if (!steps.has(offset)) steps.set(offset, 1)
}
