import { LANGUAGE_CODES } from './everydayWords.ts'
import { dropAccents, LANGUAGES, splitWords } from './listTopicWords.ts'

/** Endings as in "spanischer Wortschatz" for "Spanisch" and "palabras españolas" for "español". */
const ENDINGS = /^(?:[ao]?s?|e[mnrs]?|nes?)$/

interface Name {
  /** The language in which it is called so. */
  reader: string
  code: string
  text: string
}

function listNames(reader: string): Name[] {
  const names = new Intl.DisplayNames(reader, { type: 'language' })
  return Object.values(LANGUAGE_CODES).map(code => {
    const name = dropAccents((names.of(code === 'nb' ? 'no' : code) ?? '').toLowerCase())
    return { reader, code, text: name.replace(/o$/, '') }
  })
}
const NAMES = LANGUAGES.flatMap(listNames)

const findNames = (word: string) =>
  NAMES.filter(({ reader, text }) =>
    reader === 'ja' ? word === text : word.startsWith(text) && ENDINGS.test(word.slice(text.length)),
  )

/** In Japanese, the name of a language may be part of a longer word. */
const JAPANESE = NAMES.filter(({ reader }) => reader === 'ja').map(({ text }) => text)
const JAPANESE_NAME = new RegExp(`(${JAPANESE.join('|')})`)

/** The words of a prompt, and for each the languages that it names. */
const readWords = (prompt: string) =>
  prompt
    .replace(/英(?=単語|会話|文法)/g, '英語')
    .split(JAPANESE_NAME)
    .flatMap(part => (JAPANESE.includes(part) ? part : splitWords(part)))
    .map(word => ({ word, names: findNames(word) }))

/** The language that a prompt names, and the one in which it is named: the reader's own if possible. */
export function findNamedLanguage(prompt: string, language?: string) {
  const words = readWords(prompt)
  const names = words.flatMap(({ names }) => names)
  // "Italien" alone is no French to Germans.
  return names.find(({ reader }) => reader === language) ?? (words.length > 1 ? names[0] : undefined)
}

/** The other words of the prompt. */
export const listUnnamedWords = (prompt: string) =>
  readWords(prompt).flatMap(({ word, names }) => (names.length ? [] : word))
