import nlp from 'compromise'
import tagger from 'compromise/two'
import type { Dictionary } from './Dictionary.ts'

/** "In 1451 | Mehmed II | became | sultan at the age of nineteen". */
export interface Clause {
  /** When, where or under which condition, as it stood before the subject. */
  opening: string
  subject: string
  /** What stood between commas behind the subject. */
  aside: string
  verb: string
  rest: string
  isPast: boolean
  isPlural: boolean
}

const HELPERS = new Set('is are was were has have had can could may might must will would should'.split(' '))
const PLURAL_HELPERS = new Set(['are', 'were', 'have'])
const PAST_HELPERS = new Set(['was', 'were', 'had'])
const OPENING =
  /^(?:after|although|as|at|because|before|by|during|for|from|given|if|in|on|once|since|through|to|under|unlike|until|when|whereas|while|with|within|without)\b/i
/** "In 1451 Mehmed II became": a date needs no comma. */
const DATE_OPENING =
  /^(?:in|by|on|since|around) (?:(?:the )?(?:early |late |mid-)?\d[\w\s]*?\d{2,4}s?|\d{4}s?|the \w+ century)(?=,? \p{L})/iu
const LINKS =
  /^(?:however|therefore|thus|moreover|furthermore|consequently|nevertheless|today|similarly|in addition|for example|for instance|in contrast|as a result|finally|first|second|then|also|instead|in fact|in other words),? /i

const tags = new Map<string, Set<string>>()
function getTags(word: string) {
  let found = tags.get(word)
  if (!found) {
    found = tagger(word).docs[0]?.[0]?.tags ?? new Set<string>()
    tags.set(word, found)
  }
  return found
}

/** Verbs that look the same in the past. */
const UNCHANGED = new Set('cast cost cut hit hurt let put quit set shut split spread'.split(' '))

type Kind = 'helper' | 'past' | 'singular' | 'plural'

/** How a word would serve as the verb of a sentence. Many a noun could ("the cycle takes"), so its neighbours decide. */
function getVerbKind(word: string, dictionary: Dictionary): Kind | undefined {
  if (HELPERS.has(word)) return 'helper'
  const found = getTags(word)
  if (found.has('PastTense')) return 'past'
  if (/[^su]s$/.test(word) && getStems(word).some(stem => dictionary.isVerb(stem))) return 'singular'
  return dictionary.isVerb(word) && !found.has('Adjective') ? 'plural' : undefined
}

const getStems = (word: string) => [word.slice(0, -1), word.replace(/es$/, ''), word.replace(/ies$/, 'y')]

const clean = (word: string) => word.toLowerCase().replace(/^\W+|\W+$/g, '')
const isPluralNoun = (word: string) =>
  /[^sui]s$/.test(word) || /^(people|men|women|children|data|bacteria|mice|feet|teeth)$/.test(word)
const DETERMINER =
  /^(a|an|the|this|that|these|those|its|their|his|her|our|your|my|some|many|most|all|each|every|no|and|or|of|in|to|for|by|with|from|on|at|as|than|more|very)$/

function splitOpening(sentence: string) {
  const text = sentence.replace(LINKS, '')
  const date = DATE_OPENING.exec(text)?.[0]
  if (date) return { opening: date, main: text.slice(date.length).replace(/^,?\s*/, '') }
  const comma = text.indexOf(', ')
  if (comma === -1 || !OPENING.test(text)) return { opening: '', main: text }
  return { opening: text.slice(0, comma), main: text.slice(comma + 2) }
}

/** Takes a sentence apart. None when its verb can't be told from its nouns. */
export function findClause(sentence: string, dictionary: Dictionary): Clause | undefined {
  const { opening, main } = splitOpening(sentence.replace(/[.!?]+$/, ''))
  // What stands between commas is no part of the clause: "Glycolysis, the first stage, occurs".
  const [, head = main, aside = '', tail = ''] = /^([^,]+), ([^,]+), (.*)$/.exec(main) ?? []
  const isAside =
    aside &&
    !/ and /.test(` ${tail.slice(0, 5)}`) &&
    /^(a|an|the|which|who|also|or|sometimes|known|called|in)\b|^\p{Lu}/u.test(aside)
  const words = (isAside ? `${head} ${tail}` : main).split(' ')
  const shortest = isAside ? head.split(' ').length : 1

  for (let index = shortest; index < Math.min(words.length - 1, 14); index++) {
    const word = words[index] ?? ''
    const before = words[index - 1] ?? ''
    if (/[,;:]$/.test(before)) return undefined
    const kind = getVerbKind(clean(word), dictionary)
    if (!kind || DETERMINER.test(clean(before)) || getTags(clean(before)).has('Adjective')) continue
    if (/^\p{Lu}/u.test(word)) continue
    // "Hans Krebs" is one person, "Economists" begin a sentence.
    const isName =
      /^\p{Lu}/u.test(before) && (index > 1 || !dictionary.find(clean(before).slice(0, -1)).length)
    const isPlural = isPluralNoun(clean(before)) && !isName
    const isPast = kind === 'past' || PAST_HELPERS.has(word) || (!isPlural && UNCHANGED.has(word))
    if (kind === 'plural' && !isPlural && !isPast) continue
    if (kind === 'singular' && isPlural) continue
    // "That", "which" and "who" open a clause of their own within the subject.
    if (words.slice(0, index).some(part => /^(that|which|who|whose|where|when)$/i.test(part)))
      return undefined
    return {
      opening,
      subject: words.slice(0, index).join(' '),
      aside: isAside ? aside : '',
      verb: word,
      rest: words.slice(index + 1).join(' '),
      isPast,
      isPlural: isPlural || PLURAL_HELPERS.has(word),
    }
  }
  return undefined
}

export const isHelper = (verb: string) => HELPERS.has(verb)
export const toInfinitive = (verb: string): string =>
  nlp(`he ${verb}`).verbs().toInfinitive().text().replace(/^he /, '') || verb

/** "Hans Krebs", "the defenders", "Orban"; not "the Phillips curve". */
export function isPerson(name: string, dictionary: Dictionary) {
  const last = clean(name.split(' of ')[0]?.split(' ').at(-1) ?? '')
  if ([last, last.replace(/s$/, '')].some(noun => dictionary.isPerson(noun))) return true
  if (/^[Tt]he \p{Lu}/u.test(name)) return false
  const people = nlp(name.replace(/^the /i, '')).people().out('array') as string[]
  return people.some(person => clean(person).endsWith(last))
}
