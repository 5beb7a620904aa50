import { CoreI18n } from '@core/Localisation/CoreI18n'

export const TTS_DEFAULT_LANGUAGE_CODE = 'en-US'

export type SpeechLanguage = {
  /** The name in the app's language. */
  label: string
  /** The tag that decks store. */
  value: string
}

const getSupportedLanguagesRaw = (): SpeechLanguage[] => [
  { value: 'en-US', label: CoreI18n.t('Tts_languages_English') },
  { value: 'en-GB', label: CoreI18n.t('Tts_languages_English_UK') },
  { value: 'zh-ZH', label: CoreI18n.t('Tts_languages_Mandarin_Chinese') },
  { value: 'hi-HI', label: CoreI18n.t('Languages_Hindi') },
  { value: 'es-ES', label: CoreI18n.t('Languages_Spanish') },
  { value: 'fr-FR', label: CoreI18n.t('Languages_French') },
  { value: 'ar-AR', label: CoreI18n.t('Languages_Arabic') },
  { value: 'ru-RU', label: CoreI18n.t('Languages_Russian') },
  { value: 'pt-PT', label: CoreI18n.t('Tts_languages_Portuguese_portugal') },
  { value: 'pt-BR', label: CoreI18n.t('Tts_languages_Portuguese_brazil') },
  { value: 'id-ID', label: CoreI18n.t('Languages_Indonesian') },
  { value: 'de-DE', label: CoreI18n.t('Languages_German') },
  { value: 'ja-JP', label: CoreI18n.t('Languages_Japanese') },
  { value: 'zh-WU', label: CoreI18n.t('Tts_languages_Wu_Chinese') },
  { value: 'tr-TR', label: CoreI18n.t('Languages_Turkish') },
  { value: 'uk-UA', label: CoreI18n.t('Languages_Ukrainian') },
  { value: 'ko-KR', label: CoreI18n.t('Languages_Korean') },
  { value: 'th-TH', label: CoreI18n.t('Languages_Thai') },
  { value: 'zh-CN', label: CoreI18n.t('Tts_languages_Chinese_PRC') },
  { value: 'zh-TW', label: CoreI18n.t('Tts_languages_Chinese_Taiwan') },
  { value: 'pl-PL', label: CoreI18n.t('Languages_Polish') },
  { value: 'it-IT', label: CoreI18n.t('Languages_Italian') },
  { value: 'da-DK', label: CoreI18n.t('Languages_Danish') },
  { value: 'cs-CZ', label: CoreI18n.t('Languages_Czech') },
  { value: 'fi', label: CoreI18n.t('Languages_Finnish') },
  { value: 'ca', label: CoreI18n.t('Languages_Catalan') },
  { value: 'nl', label: CoreI18n.t('Languages_Dutch') },
  { value: 'el', label: CoreI18n.t('Languages_Greek') },
  { value: 'he', label: CoreI18n.t('Tts_languages_Hebrew') },
  { value: 'sv', label: CoreI18n.t('Languages_Swedish') },
  { value: 'vi', label: CoreI18n.t('Languages_Vietnamese') },
  { value: 'hu-HU', label: CoreI18n.t('Languages_Hungarian') },
  { value: 'sk-SK', label: CoreI18n.t('Languages_Slovak') },
  { value: 'sl-SL', label: CoreI18n.t('Languages_Slovenian') },
  { value: 'ro-RO', label: CoreI18n.t('Languages_Romanian') },
  { value: 'nb-NO', label: CoreI18n.t('Languages_NorwegianBokmal') },
]

const sortAlphabetically = (one: SpeechLanguage, other: SpeechLanguage) =>
  one.label < other.label ? -1 : Number(one.label > other.label)

/** The speech languages with their current names. */
export const getSupportedLanguages = () => getSupportedLanguagesRaw().sort(sortAlphabetically)
