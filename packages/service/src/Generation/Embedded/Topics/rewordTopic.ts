import { listTopicWords, listTopicWordsOfSentence } from '../Words/listTopicWords.ts'
import { loadCourses } from './courses.ts'

/** Letters. In shorter words, one letter more or less often makes another word. */
const SHORTEST = 7
/** Where a letter is replaced, longer words become others too: "Batterien" and "Bakterien". */
const SHORTEST_REPLACED = 10

/** A letter is missing, too many or wrong, or two have changed places: "Photosyntese", "photosynthisis". */
function checkIsSlip(word: string, known: string) {
  const shorter = Math.min(word.length, known.length)
  let start = 0
  while (start < shorter && word[start] === known[start]) start++
  let end = 0
  while (end < shorter - start && word.at(-1 - end) === known.at(-1 - end)) end++
  const written = word.slice(start, word.length - end)
  const meant = known.slice(start, known.length - end)
  if (start === 0 || shorter < SHORTEST) return false
  if (written.length + meant.length === 2) return shorter >= SHORTEST_REPLACED
  return written.length + meant.length === 1 || written === [...meant].reverse().join('')
}

/**
 * What a prompt that gives no cards is about, with its long words as the library's decks spell them. Undefined when that
 * is nothing new.
 */
export function rewordTopic(prompt: string, language: string) {
  const details = loadCourses().flatMap(course => (course.language === language ? course.details : []))
  const reworded = listTopicWordsOfSentence(prompt, language)
    .map(word => (details.includes(word) ? word : (details.find(name => checkIsSlip(word, name)) ?? word)))
    .join(' ')
  return reworded === listTopicWords(prompt, language).join(' ') ? undefined : reworded
}
