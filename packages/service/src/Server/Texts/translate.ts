import type { Language } from '@core/Localisation/types'
import { DE, type ServiceText, type ServiceTexts } from './de.ts'
import { ES } from './es.ts'
import { FR } from './fr.ts'
import { JA } from './ja.ts'
import { PT } from './pt.ts'

const TEXTS: Readonly<Record<Language, Readonly<Record<string, string>>>> = {
  en: {},
  de: DE,
  es: ES,
  fr: FR,
  ja: JA,
  pt: PT,
}
const TEXTS_BY_LANGUAGE = new Map(
  Object.entries(TEXTS).map(([language, texts]) => [language, new Map(Object.entries(texts))]),
)

export const LANGUAGES = Object.keys(TEXTS) as Language[]

/** The app's language for a browser's list, such as "de-CH,de;q=0.9,en;q=0.8". */
export const findLanguage = (wanted = ''): Language =>
  LANGUAGES.find(language => wanted.startsWith(language)) ?? 'en'

/** For texts among which can be names and users' own words: those stay as they are. */
export function translateIfKnown(text: string, language = 'en') {
  const texts = TEXTS_BY_LANGUAGE.get(language)
  const number = /\d+/.exec(text)?.[0] ?? '#'
  return texts?.get(text) ?? texts?.get(text.replace(number, '#'))?.replace('#', number) ?? text
}

/** Texts are written in English where they are used. A number that changes stands as "#" in the other languages. */
export const translate = (text: ServiceText | keyof ServiceTexts, language?: string) =>
  translateIfKnown(text, language)
