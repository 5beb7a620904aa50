import { CoreI18n } from '@core/Localisation/CoreI18n'
import { getSupportedLanguages, type SpeechLanguage, TTS_DEFAULT_LANGUAGE_CODE } from './speechLanguages'

let cache: { locale: string; languages: SpeechLanguage[] } | undefined

/** The speech languages, translated and sorted once for each language of the app. */
export const TTSUtilsService = {
  getSupportedLanguages: () => {
    const locale = CoreI18n.getLocale()
    if (cache?.locale !== locale) cache = { locale, languages: getSupportedLanguages() }
    return cache.languages
  },
  getDefaultLanguageIndex: () =>
    TTSUtilsService.getSupportedLanguages().findIndex(({ value }) => value === TTS_DEFAULT_LANGUAGE_CODE),
  getDefaultLanguage: () =>
    TTSUtilsService.getSupportedLanguages()[TTSUtilsService.getDefaultLanguageIndex()],
}
