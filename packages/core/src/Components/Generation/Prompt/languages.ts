import { CoreI18n, type CorePlainKey } from '@core/Localisation/CoreI18n'

/** The service gets these English names. The first list shares its translations with the speech languages. */
const SPOKEN =
  'Arabic Catalan Czech Danish Dutch Finnish French German Greek Hindi Hungarian Indonesian Italian Japanese Korean Polish Romanian Russian Slovak Slovenian Spanish Swedish Thai Turkish Ukrainian Vietnamese'
const OTHERS =
  'Albanian Amharic Armenian Bengali Bosnian Bulgarian Burmese Chinese Croatian English Estonian Georgian Gujarati Icelandic Kannada Kazakh Latvian Lithuanian Macedonian Malay Malayalam Marathi Mongolian Norwegian Persian Portuguese Punjabi Serbian Somali Swahili Tagalog Tamil Telugu Urdu'

const NAMES = new Map<string, CorePlainKey>([
  ...SPOKEN.split(' ').map(name => [name, `Languages_${name}` as CorePlainKey] as const),
  ...OTHERS.split(' ').map(name => [name, `AI_languages_${name}` as CorePlainKey] as const),
])

export const DEFAULT_LANGUAGE = 'English'

export const getLanguageName = (language: string) => {
  const key = NAMES.get(language)
  return key ? CoreI18n.t(key) : language
}

/** Sorted by the user's own alphabet. Without `offered` all languages. */
export const getLanguagesList = (offered?: readonly string[] | null) =>
  [...NAMES.keys()]
    .filter(value => !offered || offered.includes(value))
    .map(value => ({ value, label: getLanguageName(value) }))
    .sort((a, b) => a.label.localeCompare(b.label))
