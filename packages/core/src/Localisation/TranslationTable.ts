import { filterEmptyI18nKeys } from './filterEmptyI18nKeys'
import { findCountInOptions } from './findCountInOptions'
import { DEFAULT_LANGUAGE } from './Languages'
import type { Dictionary, TextValues, TranslatedLanguage } from './types'

type LoadDictionary = () => Promise<Dictionary>

/** English is always at hand; every other language loads when it is first spoken. */
export type DictionarySet = {
  english: Dictionary
  load: Readonly<Record<TranslatedLanguage, LoadDictionary>>
}

const PLACEHOLDER = /\{\{(\w+)\}\}/g

/** Replaces each `{{name}}` by its value. One without a value stays as written. */
const fillPlaceholders = (text: string, values: TextValues) =>
  text.replace(PLACEHOLDER, (placeholder, name: string) => {
    const value = Object.hasOwn(values, name) ? values[name] : undefined
    if (value === undefined) return placeholder
    return typeof value === 'object' ? value.join(', ') : String(value)
  })

/** All texts of the app by language. A key that two sets hold shows the text of the set added first. */
export class TranslationTable {
  private readonly sets: DictionarySet[] = []
  private readonly translations = new Map<string, Dictionary>()
  private readonly loading = new Map<string, Promise<void>>()
  private locale: string = DEFAULT_LANGUAGE

  addSet(set: DictionarySet) {
    this.sets.push(set)
    this.fill(DEFAULT_LANGUAGE, set.english)
  }

  getLocale = () => this.locale

  setLocale(locale: string) {
    this.locale = locale
  }

  /** False while the current locale's language has texts that are not loaded: English shows for them. */
  isLoaded() {
    const language = this.getLanguage()
    return this.translations.has(language) || this.getLoaders(language).length === 0
  }

  /** Loads the texts of the current locale's language. */
  load(): Promise<void> {
    const language = this.getLanguage()
    const running = this.loading.get(language)
    if (running) return running

    const loading = this.loadLanguage(language).catch(error => {
      this.loading.delete(language)
      throw error
    })
    this.loading.set(language, loading)
    return loading
  }

  /** Whether the key names a text of its own, in English at least. */
  has(key: string) {
    return typeof this.find(DEFAULT_LANGUAGE, key) === 'string'
  }

  translate(key: string, values: TextValues): string {
    const entry = this.find(this.getLanguage(), key) ?? this.find(DEFAULT_LANGUAGE, key)
    if (entry === undefined) return key
    if (typeof entry === 'string') return fillPlaceholders(entry, values)
    return fillPlaceholders(findCountInOptions(values) === 1 ? entry.one : entry.other, values)
  }

  private getLanguage() {
    return this.locale.split('-', 1)[0] ?? DEFAULT_LANGUAGE
  }

  private find(language: string, key: string) {
    const dictionary = this.translations.get(language)
    return dictionary && Object.hasOwn(dictionary, key) ? dictionary[key] : undefined
  }

  private getLoaders(language: string) {
    const loaders = this.sets.map((set): LoadDictionary | undefined => {
      const byLanguage: Readonly<Record<string, LoadDictionary | undefined>> = set.load
      return byLanguage[language]
    })
    return loaders.filter(load => load !== undefined)
  }

  private async loadLanguage(language: string) {
    const dictionaries = await Promise.all(this.getLoaders(language).map(load => load()))
    for (const dictionary of dictionaries) this.fill(language, dictionary)
  }

  private fill(language: string, dictionary: Dictionary) {
    const texts = filterEmptyI18nKeys({ [language]: dictionary })[language]
    this.translations.set(language, { ...texts, ...this.translations.get(language) })
  }
}

export const translationTable = new TranslationTable()
