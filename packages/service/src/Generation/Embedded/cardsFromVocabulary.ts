import type { MadeCard } from '../CardMaker.ts'
import { type EverydayTopic, type EverydayWord, LANGUAGE_CODES, loadEverydayTopics } from './everydayWords.ts'
import { findNamedLanguage, listUnnamedWords } from './findNamedLanguage.ts'
import { checkIsFilling, LANGUAGES, simplify, splitWords } from './listTopicWords.ts'

/** What a word of a prompt stands for: "house" is a word to learn, and a topic with many of them. */
interface Entry {
  topic?: EverydayTopic
  word?: EverydayWord
}

/** Before a noun, or an English verb. */
const ARTICLE = /^(?:l’|(?:to|der|die|das|el|la|los|las|le|les|os?|as?|il|lo|i) )/

const createKey = (words: readonly string[]) => words.map(simplify).join(' ')

function createIndex() {
  const index = new Map<string, Entry>()
  const add = (text: string, entry: Entry) => {
    const key = createKey(splitWords(text.replace(ARTICLE, '')))
    index.set(key, { ...entry, ...index.get(key) })
  }
  for (const topic of loadEverydayTopics()) {
    for (const names of topic.names.values()) for (const name of names.split(', ')) add(name, { topic })
    for (const word of topic.words)
      for (const names of word.values()) for (const name of names.split(' / ')) add(name, { word })
  }
  return index
}

let index: ReadonlyMap<string, Entry> | undefined

/** "Parts of the body". */
const LONGEST_NAME = 4

/** What is known of a prompt, from left to right, and how many of its words are not. */
function readEntries(words: readonly string[]) {
  index ??= createIndex()
  const entries: Entry[] = []
  let unknownCount = 0
  for (let start = 0; start < words.length; ) {
    let length = Math.min(LONGEST_NAME, words.length - start)
    let entry: Entry | undefined
    for (; length > 0; length--) {
      entry = index.get(createKey(words.slice(start, start + length)))
      if (entry) break
    }
    const isFilling = length <= 1 && checkIsFilling(words[start] ?? '')
    if (entry && (!isFilling || entry.topic)) entries.push(entry)
    else if (!isFilling) unknownCount++
    start += Math.max(1, length)
  }
  return { entries, unknownCount }
}

/** The everyday words that a prompt asks for: those of a topic, those that it lists, or the first of a course. */
function findWords(words: readonly string[]): EverydayWord[] {
  const { entries, unknownCount } = readEntries(words)
  if (!entries.length && !unknownCount) return loadEverydayTopics().flatMap(topic => topic.words)
  // A list may have a word that is not known. "Food of the Romans" is another topic.
  if (unknownCount > entries.length / 3) return []
  const areTopics = entries.every(({ topic }) => topic)
  return entries.flatMap(({ topic, word }) => (word && !areTopics ? word : (topic?.words ?? [])))
}

/** Everyday words in two languages. None when the languages are not known, or nothing is known about the topic. */
export function createCardsFromVocabulary(prompt: string, front: string, back: string): MadeCard[] {
  const cards = new Map<string, MadeCard>()
  for (const word of findWords(listUnnamedWords(prompt))) {
    const [question, answer] = [word.get(LANGUAGE_CODES[front] ?? ''), word.get(LANGUAGE_CODES[back] ?? '')]
    const isAsked = question && answer && question.toLowerCase() !== answer.toLowerCase()
    if (isAsked && !cards.has(question)) cards.set(question, { front: question, back: answer })
  }
  return [...cards.values()]
}

const NAMES = new Map(Object.entries(LANGUAGE_CODES).map(([name, code]) => [code, name]))

/** Both sides of the cards that a prompt asks for which names a language to learn: "Greetings in Italian". */
export function findNamedLanguages(prompt: string, language?: string) {
  const named = findNamedLanguage(prompt, language)
  if (!named) return undefined
  // Students of English may write in English.
  const front = NAMES.get(named.code)
  const back = NAMES.get(named.code === named.reader ? (language ?? '') : named.reader)
  return front && back && front !== back ? { front, back } : undefined
}

/** A word of any language that the app speaks, in the app's own; in English for somebody who uses the app in another. */
export function findTranslation(text: string, language: string) {
  const wanted = text.replace(ARTICLE, '').toLowerCase()
  const words = loadEverydayTopics().flatMap(topic => topic.words)
  for (const code of LANGUAGES) {
    const word = words.find(names => names.get(code)?.replace(ARTICLE, '').toLowerCase() === wanted)
    if (!word) continue
    const other = code === 'en' ? 'es' : 'en'
    return word.get(code === language ? other : language) ?? word.get('en')
  }
  return undefined
}
