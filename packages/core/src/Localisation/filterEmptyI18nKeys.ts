import type { Dictionary, Entry } from './types'

export const isBlank = (entry: Entry): boolean =>
  typeof entry === 'string' ? entry.trim() === '' : isBlank(entry.one) && isBlank(entry.other)

/** Removes untranslated entries, so that their fallback is shown. */
export const filterEmptyI18nKeys = <Languages extends string>(
  translations: Readonly<Record<Languages, Dictionary>>,
) =>
  Object.fromEntries(
    Object.entries<Dictionary>(translations).map(([language, dictionary]) => [
      language,
      Object.fromEntries(Object.entries(dictionary).filter(([, entry]) => !isBlank(entry))),
    ]),
  )
