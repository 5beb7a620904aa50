import { getDeviceLanguage } from '@core/Localisation/getDeviceLanguage'
import type { Language } from '@core/Localisation/types'

/** The words by which each emoji is found. */
export type EmojiWords = Partial<Record<string, string>>

/** The English ones come with the emojis. */
const LOADERS: Record<Exclude<Language, 'en'>, () => Promise<{ default: EmojiWords }>> = {
  de: () => import('./emojiWords.de.generated.json'),
  es: () => import('./emojiWords.es.generated.json'),
  fr: () => import('./emojiWords.fr.generated.json'),
  ja: () => import('./emojiWords.ja.generated.json'),
  pt: () => import('./emojiWords.pt.generated.json'),
}

/** In the user's language. */
export async function loadEmojiWords(): Promise<EmojiWords> {
  const language = getDeviceLanguage()
  return language === 'en' ? {} : (await LOADERS[language]()).default
}
