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

/** Texts are written in English where they are thrown. Those that are not translated stay as they are. */
export const translateError = (text: string, language: string | undefined) =>
  LANGUAGES.get(language ?? '')?.get(text) ?? text
