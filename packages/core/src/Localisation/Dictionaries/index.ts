import type { DictionarySet } from '../TranslationTable'
import { english } from './en'

/** The texts of the core package. Each language has the files of the English one, and a loader here. */
export const coreDictionaries = {
  english,
  load: {
    de: () => import('./de').then(({ translation }) => translation),
    es: () => import('./es').then(({ translation }) => translation),
    fr: () => import('./fr').then(({ translation }) => translation),
    ja: () => import('./ja').then(({ translation }) => translation),
    pt: () => import('./pt').then(({ translation }) => translation),
  },
} satisfies DictionarySet
