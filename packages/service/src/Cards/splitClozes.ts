export interface Cloze {
  number: number
  text: string
  hint: string | null
}

const OPENING = /\{\{c(\d+)::/gi
const CLOSING = '}}'

/**
 * Cuts HTML at its clozes, written {{c1::text}} or {{c1::text::hint}}. A cloze ends at the first closing braces
 * and stays on one line. Runs in one pass, whatever the text: a pattern would read a text of unclosed clozes
 * again and again.
 */
export function splitClozes(html: string): (string | Cloze)[] {
  const parts: (string | Cloze)[] = []
  let textStart = 0
  let closing = -1
  for (const opening of html.matchAll(OPENING)) {
    const start = opening.index + opening[0].length
    if (opening.index < textStart) continue
    if (closing < start) closing = html.indexOf(CLOSING, start)
    if (closing === -1) break

    const content = html.slice(start, closing)
    if (content.includes('\n')) continue
    // Several double colons are part of the text, as in the names of some programming languages.
    const [text = '', hint = null, ...more] = content.split('::')
    const cloze = more.length ? { text: content, hint: null } : { text, hint }
    parts.push(html.slice(textStart, opening.index), { number: Number(opening[1]), ...cloze })
    textStart = closing + CLOSING.length
  }
  parts.push(html.slice(textStart))
  return parts
}

export function getClozeNumbers(html: string) {
  const numbers = splitClozes(html).flatMap(part => (typeof part === 'string' ? [] : part.number))
  return [...new Set(numbers)].sort((a, b) => a - b)
}
