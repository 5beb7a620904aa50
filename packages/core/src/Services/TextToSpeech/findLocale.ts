/** Decks store some tags that are not real locales. These replace them for speech. */
const REAL_LOCALES: Readonly<Record<string, string>> = {
  'zh-ZH': 'zh-CN',
  // No device has a voice for Wu.
  'zh-WU': 'zh-CN',
  'hi-HI': 'hi-IN',
  'ar-AR': 'ar-SA',
  'sl-SL': 'sl-SI',
}

/** Android still uses the former codes of Hebrew and Indonesian, and Linux has a code of its own for Mandarin. */
const simplify = (locale: string) =>
  locale
    .replace('_', '-')
    .toLowerCase()
    .replace(/^iw\b/, 'he')
    .replace(/^in\b/, 'id')
    .replace(/^cmn\b/, 'zh')
const getLanguage = (locale: string) => simplify(locale).split('-')[0]

/** The device's locale for a deck's speech language: an exact match, or else one of the same language. */
export function findLocale(locales: readonly string[], language: string) {
  const wanted = REAL_LOCALES[language] ?? language
  return (
    locales.find(locale => simplify(locale) === simplify(wanted)) ??
    locales.find(locale => getLanguage(locale) === getLanguage(wanted))
  )
}
