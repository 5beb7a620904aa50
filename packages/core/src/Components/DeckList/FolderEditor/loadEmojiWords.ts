import { getDeviceLanguage } from '@core/Localisation/getDeviceLanguage'
import type { Language } from '@core/Localisation/types'

/** The search words of each emoji. */
export type EmojiWords = Partial<Record<string, string>>

/** English words are part of the emoji data. */
const LOADERS: Record<Exclude<Language, 'en'>, () => Promise<{ default: EmojiWords }>> = {
  de: () => import('./emojiWords.de.generated.json'),
  es: () => import('./emojiWords.es.generated.json'),
  fr: () => import('./emojiWords.fr.generated.json'),
  ja: () => import('./emojiWords.ja.generated.json'),
  pt: () => import('./emojiWords.pt.generated.json'),
}

/** The search words in the user's language. */
export async function loadEmojiWords(): Promise<EmojiWords> {
  const language = getDeviceLanguage()
  return language === 'en' ? {} : (await LOADERS[language]()).default
}
