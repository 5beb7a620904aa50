import { BACK_FIELD, FRONT_FIELD } from '../../Cards/NoteContent.ts'
import { toMarkup } from '../../Cards/toMarkup.ts'
import { toPlainText } from '../../Cards/toPlainText.ts'
import type { NoteRequest } from '../CardMaker.ts'
import { createCardsFromText } from './cardsFromText.ts'
import { findTranslation } from './cardsFromVocabulary.ts'
import { Dictionary, PARTS_OF_SPEECH } from './Dictionary.ts'
import { capitalise } from './wording.ts'

/** What the dictionary says about a word in all its kinds, the commonest meaning first. */
const lookUp = (word: string) => PARTS_OF_SPEECH.flatMap(kind => new Dictionary(kind).find(word))

/** What can be done without a language model: each answers the text to add to the back, if it knows one. */
const SKILLS: Readonly<Record<string, (word: string, language: string) => string | undefined>> = {
  explain: word => {
    const definition = lookUp(word)[0]?.definition
    return definition && capitalise(definition)
  },
  example: word =>
    lookUp(word)
      .flatMap(({ examples }) => examples)
      .filter(example => example.toLowerCase().includes(word.toLowerCase()))
      .sort((a, b) => b.length - a.length)[0],
  synonyms: word =>
    lookUp(word)
      .map(({ names }) => names.filter(name => name.toLowerCase() !== word.toLowerCase()))
      .find(names => names.length)
      ?.join(', '),
  translate: (word, language) => findTranslation(word, language),
}

/** None when it takes a language model. */
export function rewriteNote({
  skill = '',
  fields,
  language,
}: NoteRequest): Record<string, string> | undefined {
  const front = toPlainText(fields[FRONT_FIELD] ?? '')
  const back = fields[BACK_FIELD] ?? ''
  if (skill === 'hide') {
    const [card] = createCardsFromText(front, ['fill'], new Dictionary())
    return card && { [FRONT_FIELD]: toMarkup(card.front) }
  }
  const addition = SKILLS[skill]?.(front, language)
  if (!addition) return undefined
  return { [BACK_FIELD]: toPlainText(back) ? back + toMarkup(addition) : toMarkup(addition) }
}
