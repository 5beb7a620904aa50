/** A cloze as notes store it: {{c1::content}}. The digits may begin with zeros. */
type ClozeText = { start: number; end: number; digits: string; content: string }

const OPENING = /\{\{c(\d+)::/gi
const CLOSING = '}}'

/**
 * Returns for each opening brace the position of the brace that closes it on the same line, or 0. `open` has the
 * positions of those that are still open at the end of the text.
 */
function pairBraces(text: string) {
  const pairs = new Int32Array(text.length)
  let open: number[] = []
  for (let index = 0; index < text.length; index++) {
    const sign = text[index]
    // A brace behind a backslash is a sign in a formula.
    if (sign === '\\' && text[index + 1] !== '\n') index++
    else if (sign === '{') open.push(index)
    else if (sign === '\n') open = []
    else if (sign === '}') {
      const opening = open.pop()
      if (opening !== undefined) pairs[opening] = index
    }
  }
  return { pairs, open }
}

/** The number of braces that a text leaves open. */
export const countOpenBraces = (text: string) => pairBraces(text).open.length

/** The highest possible number of clozes in a text. */
export const countOpenings = (text: string) => text.match(OPENING)?.length ?? 0

/**
 * The clozes of a text. A cloze ends where its own braces are closed, so it may contain formulas. If its braces don't
 * match, or another cloze begins inside, it ends at the first "}}". A cloze never continues on the next line.
 *
 * Runs in one pass, whatever the text: a pattern would read a text of unclosed clozes again and again.
 */
export function findClozes(text: string): ClozeText[] {
  const openings = [...text.matchAll(OPENING)]
  if (!openings.length) return []
  const { pairs } = pairBraces(text)
  const clozes: ClozeText[] = []
  let end = 0
  let firstClosing = -1
  let lineEnd = -1
  for (const [index, { 0: opening, 1: digits = '', index: start }] of openings.entries()) {
    if (start < end) continue
    const contentStart = start + opening.length
    if (firstClosing < contentStart) firstClosing = text.indexOf(CLOSING, contentStart)
    if (firstClosing === -1) break
    if (lineEnd < contentStart) lineEnd = text.indexOf('\n', contentStart)
    if (lineEnd === -1) lineEnd = text.length

    const inner = pairs[start + 1] ?? 0
    const isPaired = inner >= contentStart && pairs[start] === inner + 1
    const next = openings[index + 1]?.index ?? text.length
    const closing = isPaired && next > inner ? inner : firstClosing
    if (closing > lineEnd) continue
    end = closing + CLOSING.length
    clozes.push({ start, end, digits, content: text.slice(contentStart, closing) })
  }
  return clozes
}
