import { getSupportedLanguages, type SpeechLanguage, TTS_DEFAULT_LANGUAGE_CODE } from './speechLanguages'

let supportedLanguages: SpeechLanguage[] | undefined

/** The speech languages in the app's language, translated and sorted once. */
export const TTSUtilsService = {
  getSupportedLanguages: () => {
    supportedLanguages ??= getSupportedLanguages()
    return supportedLanguages
  },
  getDefaultLanguageIndex: () =>
    TTSUtilsService.getSupportedLanguages().findIndex(({ value }) => value === TTS_DEFAULT_LANGUAGE_CODE),
  getDefaultLanguage: () =>
    TTSUtilsService.getSupportedLanguages()[TTSUtilsService.getDefaultLanguageIndex()],
  /** After a change of the app's language. */
  recalculateSupportedLanguages: () => {
    supportedLanguages = undefined
  },
}
