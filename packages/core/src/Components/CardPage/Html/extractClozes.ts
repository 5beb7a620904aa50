type TitleSegment = { type: 'text' | 'cloze'; value: string; key: number }

const OPENING_TAG = '<cloze>'
const CLOZE = /<cloze>((?:(?!<cloze>).)*?)<\/cloze>/g

/** Splits a preview text at its clozes. An opening tag without a closing one on its line is removed. */
export function extractClozes(text: string): TitleSegment[] {
  const segments: TitleSegment[] = []
  const add = (type: TitleSegment['type'], value: string) => {
    segments.push({ type, value, key: segments.length })
  }
  let end = 0
  const addTextUntil = (position: number) => {
    for (const value of text.slice(end, position).split(OPENING_TAG)) add('text', value)
  }

  for (const match of text.matchAll(CLOZE)) {
    addTextUntil(match.index)
    if (match[1]) add('cloze', match[1])
    end = match.index + match[0].length
  }
  addTextUntil(text.length)
  return segments
}
