import type { Language } from './types'

export const DEFAULT_LANGUAGE = 'en' satisfies Language

/** The available languages, each in its own language. */
export const SUPPORTED_LANGUAGES: readonly { full: string; short: Language }[] = [
  { full: 'English', short: 'en' },
  { full: 'Deutsch', short: 'de' },
  { full: 'Português', short: 'pt' },
  { full: 'Español', short: 'es' },
  { full: 'Français', short: 'fr' },
  { full: '日本語', short: 'ja' },
]

/** The languages that a browser's setting can select. Japanese must be chosen in the app's settings there. */
export const WEB_SUPPORTED_LANGUAGES = SUPPORTED_LANGUAGES.filter(({ short }) => short !== 'ja')

export const DeviceSupportedLanguages = {
  en: 'en',
  es: 'es',
  fr: 'fr',
  pt: 'pt',
  de: 'de',
  ja: 'ja',
} as const satisfies { [Code in Language]: Code }
