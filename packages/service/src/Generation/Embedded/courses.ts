import { readdirSync } from 'node:fs'
import { join } from 'node:path'
import { toPlainLines } from '../../Cards/toPlainText.ts'
import { listCategoryNames } from '../../Library/categories.ts'
import { readStockDeck } from '../../Library/readStockDeck.ts'
import type { MadeCard } from '../CardMaker.ts'
import { markLanguages } from './findNamedLanguage.ts'
import { dropAccents, LANGUAGES, listOrdinals, listTopicWords, simplify } from './listTopicWords.ts'

const FOLDER = join(import.meta.dirname, '../../../library')

/** A deck of the library, as a source of cards. */
export interface Course {
  language: string
  category: string
  subcategory: string | null
  /** For a deck about a language. In its words, each language's name is replaced by a mark. */
  teachesLanguage: boolean
  cards: MadeCard[]
  /** The words of its name, and those before a colon. */
  name: string[]
  subject: string[]
  /** The names of its category. */
  field: string[]
  ordinals: number[]
  /** All names that a prompt may use for it. */
  details: string[]
}

const LETTERS = [...'ABCDEFGHIJKLMNOPQRSTUVWXYZ']
const COUNTRY_CODES = LETTERS.flatMap(first => LETTERS.map(second => first + second))

/** Their names in each language of the library. */
const COUNTRIES = new Map(
  LANGUAGES.map(language => {
    const names = new Intl.DisplayNames(language, { type: 'region', fallback: 'none' })
    return [
      language,
      new Set(COUNTRY_CODES.map(code => simplify(dropAccents(names.of(code)?.toLowerCase() ?? '')))),
    ]
  }),
)

export const checkIsCountry = (word: string, language: string) => COUNTRIES.get(language)?.has(word) ?? false

function readCourse(file: string): Course {
  const { name, keywords, category, subcategory, language, notes } = readStockDeck(FOLDER, file)
  const teachesLanguage = category === 'languages'
  const read = (text: string) => listTopicWords(teachesLanguage ? markLanguages(text) : text, language)
  const field = listCategoryNames(category, subcategory)
  return {
    language,
    category,
    subcategory,
    teachesLanguage,
    // Made cards have no pictures.
    cards: notes
      .filter(({ picture }) => !picture)
      .map(({ front, back }) => ({ front: toPlainLines(front), back: toPlainLines(back) })),
    name: read(name),
    subject: read(name.split(/[:：]/)[0] ?? ''),
    field: read(field),
    ordinals: listOrdinals(name),
    details: read([name, keywords, field].join(' ')),
  }
}

let courses: Course[] | undefined

/** Read once in each thread: there are hundreds of files. */
export function loadCourses() {
  courses ??= readdirSync(join(FOLDER, 'decks'))
    .map(readCourse)
    .filter(({ cards }) => cards.length)
  return courses
}
