/** Decks store some tags that name no real locale. What stands for each is known only where it is spoken. */
const REAL_LOCALES: Readonly<Record<string, string>> = {
  'zh-ZH': 'zh-CN',
  // Wu has no voice of its own on any device.
  'zh-WU': 'zh-CN',
  'hi-HI': 'hi-IN',
  'ar-AR': 'ar-SA',
  'sl-SL': 'sl-SI',
}

const simplify = (locale: string) => locale.replace('_', '-').toLowerCase()
const getLanguage = (locale: string) => simplify(locale).split('-')[0]

/** The device's locale for a deck's speech language: the very one, else one of the same language. */
export function findLocale(locales: readonly string[], language: string) {
  const wanted = REAL_LOCALES[language] ?? language
  return (
    locales.find(locale => simplify(locale) === simplify(wanted)) ??
    locales.find(locale => getLanguage(locale) === getLanguage(wanted))
  )
}
