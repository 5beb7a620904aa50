import type { Dictionary, Entry } from './types'

const isBlank = (entry: Entry): boolean =>
  typeof entry === 'string' ? entry.trim() === '' : isBlank(entry.one) && isBlank(entry.other)

/** Leaves out the entries that a language has not translated, so that another text shows for them. */
export const filterEmptyI18nKeys = <Languages extends string>(
  translations: Readonly<Record<Languages, Dictionary>>,
) =>
  Object.fromEntries(
    Object.entries<Dictionary>(translations).map(([language, dictionary]) => [
      language,
      Object.fromEntries(Object.entries(dictionary).filter(([, entry]) => !isBlank(entry))),
    ]),
  )
