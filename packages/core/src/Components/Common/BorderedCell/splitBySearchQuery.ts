import { dropStrokes } from '@rules/dropStrokes'

type TextRun = { text: string; isMatch: boolean }

/** Also invisible ones, such as the joints within Persian words. */
const MARK_IN_WORD = "['’‘´′–−\\u2010\\u2011\\u00ad\\u200b-\\u200f\\u2060\\ufeff-]"
const MARKS_IN_WORDS = new RegExp(MARK_IN_WORD, 'g')

/** A letter with accents, or an Arabic one with a hamza or madda. */
const ACCENTED = /^(\S)[\u0300-\u036f\u0653-\u0655]+$/

/** Lower case, without accents, and with each character at its old index. */
function normalise(text: string) {
  return Array.from({ length: text.length }, (_, index) => {
    const unit = text.charAt(index)
    const plain = dropStrokes(unit.normalize('NFKD').replace(ACCENTED, '$1').toLowerCase())
    return plain.length === 1 ? plain : unit
  }).join('')
}

function escapeForPattern(character: string) {
  return character.replace(/[\\^$.*+?()[\]{}|/-]/, '\\$&')
}

/**
 * Splits a text at the words of a search query. Apostrophes and hyphens inside words are ignored: "dont" finds "don't".
 */
export function splitBySearchQuery(text: string, query: string): TextRun[] {
  const words = normalise(query)
    .split(/\s+/)
    .map(word => word.replace(MARKS_IN_WORDS, ''))
    .filter(Boolean)
  if (words.length === 0) return [{ text, isMatch: false }]

  const pattern = new RegExp(
    `(${words.map(word => [...word].map(escapeForPattern).join(`${MARK_IN_WORD}*`)).join('|')})`,
    'g',
  )
  let position = 0
  return normalise(text)
    .split(pattern)
    .map((segment, index) => {
      const run = { text: text.slice(position, position + segment.length), isMatch: index % 2 === 1 }
      position += segment.length
      return run
    })
    .filter(run => run.text)
}
