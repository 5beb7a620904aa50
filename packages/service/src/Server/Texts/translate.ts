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

/** From what a browser says that it wants, such as "de-CH,de;q=0.9,en;q=0.8". */
export const findLanguage = (wanted = '') =>
  [...LANGUAGES.keys()].find(language => wanted.startsWith(language)) ?? 'en'

/** Texts are written in English where they are used. Those that are not translated stay as they are. */
export const translate = (text: string, language = 'en') => LANGUAGES.get(language)?.get(text) ?? text
