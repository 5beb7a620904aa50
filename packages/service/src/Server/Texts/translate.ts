import { DE } from './de.ts'
import { ES } from './es.ts'
import { FR } from './fr.ts'
import { JA } from './ja.ts'
import { PT } from './pt.ts'

const LANGUAGES = new Map(
  Object.entries({ de: DE, es: ES, fr: FR, ja: JA, pt: PT }).map(([language, texts]) => [
    language,
    new Map(Object.entries(texts)),
  ]),
)

/** The app's language for a browser's list, such as "de-CH,de;q=0.9,en;q=0.8". */
export const findLanguage = (wanted = '') =>
  [...LANGUAGES.keys()].find(language => wanted.startsWith(language)) ?? 'en'

/**
 * Texts are written in English where they are used. Those that are not translated stay as they are. A number that
 * changes stands as "#" in the other languages.
 */
export function translate(text: string, language = 'en') {
  const texts = LANGUAGES.get(language)
  const number = /\d+/.exec(text)?.[0] ?? '#'
  return texts?.get(text) ?? texts?.get(text.replace(number, '#'))?.replace('#', number) ?? text
}
