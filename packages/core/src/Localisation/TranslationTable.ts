import { isBlank } from './filterEmptyI18nKeys'
import { findCountInOptions } from './findCountInOptions'
import { DEFAULT_LANGUAGE } from './Languages'
import type { Dictionary, Entry, TextValue, TextValues, TranslatedLanguage } from './types'

type LoadDictionary = () => Promise<Dictionary>

/** The English texts of the first screens are always loaded; other languages load on demand. */
export type DictionarySet = {
  english: Dictionary
  load: Readonly<Record<TranslatedLanguage, LoadDictionary>>
}

const PLACEHOLDER = /\{\{(\w+)\}\}/g

function writeValue(value: TextValue, language: string) {
  if (typeof value === 'object') return value.join(', ')
  // For example "1,5 Wochen". Whole numbers stay plain, since they may be ids.
  return typeof value === 'string' || Number.isInteger(value) ? String(value) : value.toLocaleString(language)
}

/** Replaces each `{{name}}` by its value. Placeholders without a value stay. */
const fillPlaceholders = (text: string, values: TextValues, language: string) =>
  text.replace(PLACEHOLDER, (placeholder, name: string) => {
    const value = Object.hasOwn(values, name) ? values[name] : undefined
    return value === undefined ? placeholder : writeValue(value, language)
  })

function getLoader({ load }: DictionarySet, language: string): LoadDictionary | undefined {
  const byLanguage: Readonly<Record<string, LoadDictionary | undefined>> = load
  return byLanguage[language]
}

/** All texts of the app by language. If two sets contain a key, the one added first wins. */
export class TranslationTable {
  /** The texts of each set by language, in the order in which the sets were added. */
  private readonly sets = new Map<DictionarySet, Map<string, readonly Dictionary[]>>()
  private readonly loading = new Map<string, Promise<void>>()
  private locale: string = DEFAULT_LANGUAGE

  addSet(set: DictionarySet) {
    this.addEnglish(set, set.english)
  }

  /** Adds English texts that load with their screens. */
  addEnglish(set: DictionarySet, texts: Dictionary) {
    this.add(set, DEFAULT_LANGUAGE, texts)
  }

  getLocale = () => this.locale

  setLocale(locale: string) {
    this.locale = locale
  }

  /** False while texts of the current language are missing. English is shown instead. */
  isLoaded() {
    const language = this.getLanguage()
    return [...this.sets].every(([set, texts]) => texts.has(language) || !getLoader(set, language))
  }

  /** Loads the texts of the current language. */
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

  /** Whether the key has a text, at least in English. */
  has(key: string) {
    return typeof this.find(DEFAULT_LANGUAGE, key) === 'string'
  }

  translate(key: string, values: TextValues): string {
    const language = this.getLanguage()
    const entry = this.find(language, key) ?? this.find(DEFAULT_LANGUAGE, key)
    if (entry === undefined) return key
    if (typeof entry === 'string') return fillPlaceholders(entry, values, language)
    return fillPlaceholders(findCountInOptions(values) === 1 ? entry.one : entry.other, values, language)
  }

  private getLanguage() {
    return this.locale.split('-', 1)[0] ?? DEFAULT_LANGUAGE
  }

  /** Untranslated entries are blank: another text stands in for them. */
  private find(language: string, key: string): Entry | undefined {
    for (const texts of this.sets.values()) {
      for (const dictionary of texts.get(language) ?? []) {
        const entry = Object.hasOwn(dictionary, key) ? dictionary[key] : undefined
        if (entry !== undefined && !isBlank(entry)) return entry
      }
    }
    return undefined
  }

  private async loadLanguage(language: string) {
    const loadSet = async (set: DictionarySet) => {
      const texts = await getLoader(set, language)?.()
      if (texts) this.add(set, language, texts)
    }
    await Promise.all([...this.sets.keys()].map(loadSet))
  }

  /** Keeps the dictionaries as they are, since copying thousands of texts would delay the start. */
  private add(set: DictionarySet, language: string, dictionary: Dictionary) {
    const texts = this.sets.get(set) ?? new Map<string, readonly Dictionary[]>()
    this.sets.set(set, texts.set(language, [...(texts.get(language) ?? []), dictionary]))
  }
}

export const translationTable = new TranslationTable()
