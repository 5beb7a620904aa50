import { defaultAppRelatedI18nOptions } from './defaultAppRelatedI18nOptions'
import { findCountInOptions } from './findCountInOptions'
import { isPluralValue } from './isPluralValue'

type Options = Readonly<Record<string, unknown>>
type RawTranslator = { t(key: string, options: Options): unknown }

/** Chooses the plural form for translators that return both. */
export function extendedWebTranslate(translator: RawTranslator, key: string, options?: Options): string {
  const result = translator.t(key, { ...options, ...defaultAppRelatedI18nOptions, returnObjects: true })
  if (typeof result === 'string') return result
  if (!isPluralValue(result)) throw new Error('Invalid translation result')
  if (!options) throw new Error('No options provided')

  const count = findCountInOptions(options)
  if (count === undefined) throw new Error('No numeric value found in options')
  return count === 1 ? result.one : result.other
}
