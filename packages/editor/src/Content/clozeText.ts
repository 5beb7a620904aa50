import { CODE_ELEMENT } from './codeText'

/** A cloze as notes store it: {{c1::content}}. */
type ClozeText = { start: number; end: number; number: number; content: string }

const OPENING = /\{\{c(\d+)::/gi
const CLOSING = '}}'
/** A brace behind a backslash is a sign in a formula. */
const BRACE = /\\.|[{}\n]/g

/** Pairs each opening brace with the one that closes it on its line. */
function pairBraces(text: string) {
  const pairs = new Map<number, number>()
  let open: number[] = []
  for (const { 0: sign, index } of text.matchAll(BRACE)) {
    if (sign === '{') open.push(index)
    else if (sign === '\n') open = []
    else if (sign === '}') {
      const opening = open.pop()
      if (opening !== undefined) pairs.set(opening, index)
    }
  }
  return pairs
}

/** The number of braces that a text leaves open. */
export function countOpenBraces(text: string) {
  let count = 0
  for (const [sign] of text.matchAll(BRACE)) {
    if (sign === '{') count += 1
    else if (sign === '}') count = Math.max(0, count - 1)
  }
  return count
}

/**
 * The clozes of a text. A cloze ends where its own braces are closed, so it may hold formulas. Where they don't add up,
 * or another cloze begins inside, it ends at the first pair. It stays on its line.
 *
 * `splitClozes` of the service follows the same rule, and `storedText.test.ts` compares the two.
 */
export function findClozes(text: string): ClozeText[] {
  const openings = [...text.matchAll(OPENING)]
  const pairs = openings.length ? pairBraces(text) : new Map<number, number>()
  const clozes: ClozeText[] = []
  let end = 0
  let firstClosing = -1
  let lineEnd = -1
  for (const [index, { 0: opening, 1: number, index: start }] of openings.entries()) {
    if (start < end) continue
    const contentStart = start + opening.length
    if (firstClosing < contentStart) firstClosing = text.indexOf(CLOSING, contentStart)
    if (firstClosing === -1) break
    if (lineEnd < contentStart) lineEnd = text.indexOf('\n', contentStart)
    if (lineEnd === -1) lineEnd = text.length

    const inner = pairs.get(start + 1) ?? -1
    const isPaired = inner >= contentStart && pairs.get(start) === inner + 1
    const next = openings[index + 1]?.index ?? text.length
    const closing = isPaired && next > inner ? inner : firstClosing
    if (closing > lineEnd) continue
    end = closing + CLOSING.length
    clozes.push({ start, end, number: Number(number), content: text.slice(contentStart, closing) })
  }
  return clozes
}

/** A cloze as the editor page writes it. */
const CLOZE_TAG = /<cloze data-number=["'](\d+)["']>(.*?)<\/cloze>/g
const OPENING_CLOZE_TAG = /<cloze data-number=["']\d+["']>/

/** Turns clozes into elements for the editor. Code can't hold them, so a cloze in it stays text. */
export function clozeTextToTags(html: string) {
  const code = [...html.matchAll(CODE_ELEMENT)].map(({ 0: element, index }) => [
    index,
    index + element.length,
  ])
  let result = ''
  let position = 0
  for (const { start, end, number, content } of findClozes(html)) {
    while ((code[0]?.[1] ?? html.length) <= start) code.shift()
    if ((code[0]?.[0] ?? html.length) < start) continue
    result += `${html.slice(position, start)}<cloze data-number="${number}">${content}</cloze>`
    position = end
  }
  return result + html.slice(position)
}

/** Braces that don't add up would end the cloze too early. */
function writeCloze(number: string, content: string) {
  const text = `{{c${number}::${content}}}`
  if (findClozes(text)[0]?.content === content) return text
  return `{{c${number}::${content.replaceAll('{', '&#123;').replaceAll('}', '&#125;')}}}`
}

export const clozeTagsToText = (html: string) =>
  html.replace(CLOZE_TAG, (_, number: string, content: string) => writeCloze(number, content))

/** Finds clozes as elements of the editor and as text in braces. */
export const checkHasCloze = (html?: string | null) =>
  !!html && (html.includes('</cloze>') || OPENING_CLOZE_TAG.test(html) || findClozes(html).length > 0)
