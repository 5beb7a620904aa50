import { splitClozes } from './splitClozes.ts'
import { toPlainText } from './toPlainText.ts'

const LONGEST = 300
/** Private characters, so that cutting and decoding treat a cloze mark as one letter. */
const OPEN = '\uE000'
const CLOSE = '\uE001'

/** As much of a plain text as lists show. */
export const shorten = (text: string) =>
  text.length > LONGEST ? `${text.slice(0, LONGEST).trimEnd()}…` : text

const withoutMarks = (html: string) => html.replace(/[\uE000\uE001]/g, '')

/** The short text of a side for lists. */
export const createPreview = (html: string) => shorten(toPlainText(openClozes(html)))

/** The same with every cloze between `<cloze>` and `</cloze>`, which lists highlight. */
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
