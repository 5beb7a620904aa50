export interface Cloze {
  number: number
  text: string
  hint: string | null
}

const OPENING = /\{\{c(\d+)::/gi
const CLOSING = '}}'

/** The highest possible number of clozes in a text. */
export const countOpenings = (html: string) => html.match(OPENING)?.length ?? 0

/** For each opening brace the place of the one that closes it on its line, else 0. */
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
  return pairs
}

const NO_PAIRS = new Int32Array()

/**
 * Cuts HTML at its clozes, written {{c1::text}} or {{c1::text::hint}}. A cloze ends where its own braces are closed, so
 * it may hold formulas. Where they don't add up, or another cloze begins inside, it ends at the first pair. It stays on
 * its line.
 *
 * `findClozes` of the editor follows the same rule, and `storedText.test.ts` compares the two.
 *
 * Runs in one pass, whatever the text: a pattern would read a text of unclosed clozes again and again.
 */
export function splitClozes(html: string): (string | Cloze)[] {
  const openings = [...html.matchAll(OPENING)]
  const pairs = openings.length ? pairBraces(html) : NO_PAIRS
  const parts: (string | Cloze)[] = []
  let textStart = 0
  let firstClosing = -1
  let lineEnd = -1
  for (const [index, opening] of openings.entries()) {
    if (opening.index < textStart) continue
    const start = opening.index + opening[0].length
    if (firstClosing < start) firstClosing = html.indexOf(CLOSING, start)
    if (firstClosing === -1) break
    if (lineEnd < start) lineEnd = html.indexOf('\n', start)
    if (lineEnd === -1) lineEnd = html.length

    const inner = pairs[opening.index + 1] ?? 0
    const isPaired = inner >= start && pairs[opening.index] === inner + 1
    const next = openings[index + 1]?.index ?? html.length
    const closing = isPaired && next > inner ? inner : firstClosing
    if (closing > lineEnd) continue
    parts.push(html.slice(textStart, opening.index), {
      number: Number(opening[1]),
      ...splitHint(html.slice(start, closing)),
    })
    textStart = closing + CLOSING.length
  }
  parts.push(html.slice(textStart))
  return parts
}

/** Several double colons are part of the text, as in the names of some programming languages. */
function splitHint(content: string): Omit<Cloze, 'number'> {
  const [text = '', hint = null, ...more] = content.split('::')
  return more.length ? { text: content, hint: null } : { text, hint }
}

export function getClozeNumbers(html: string) {
  const numbers = splitClozes(html).flatMap(part => (typeof part === 'string' ? [] : part.number))
  return [...new Set(numbers)].sort((a, b) => a - b)
}
