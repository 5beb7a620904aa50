import { splitClozes } from './splitClozes.ts'
import { toPlainText } from './toPlainText.ts'

const LONGEST = 300
/** Characters that no text has, so that cutting, decoding and formulas treat a cloze mark as one letter. */
const OPEN = '\uFFF9'
const CLOSE = '\uFFFB'

const letters = new Intl.Segmenter()

/** Cuts plain text to the length that lists show, but not within a letter: a flag is one of four characters. */
export const shorten = (text: string) =>
  text.length > LONGEST
    ? `${text.slice(0, letters.segment(text).containing(LONGEST)?.index).trimEnd()}…`
    : text

const withoutMarks = (html: string) => html.replace(/[\uFFF9\uFFFB]/g, '')

/** The short text of a side for lists, with every cloze between `<cloze>` and `</cloze>`, which lists highlight. */
export function createClozePreview(html: string) {
  const marked = splitClozes(withoutMarks(html))
    .map(part => (typeof part === 'string' ? part : `${OPEN}${part.text}${CLOSE}`))
    .join('')
  const text = shorten(toPlainText(marked))
  const isCutInside = text.lastIndexOf(OPEN) > text.lastIndexOf(CLOSE)
  return `${text}${isCutInside ? CLOSE : ''}`.replaceAll(OPEN, '<cloze>').replaceAll(CLOSE, '</cloze>')
}

/** The text with its clozes filled in. */
export const openClozes = (html: string) =>
  splitClozes(html)
    .map(part => (typeof part === 'string' ? part : part.text))
    .join('')
