const THOUGHTS = '<think>'
export const THOUGHTS_END = '</think>'

/** Some models think aloud before they answer: their drafts would become cards. */
export async function* skipThoughts(pieces: AsyncIterable<string>) {
  let hasAnswer = false
  let text = ''
  for await (const piece of pieces) {
    text += piece
    if (!hasAnswer) {
      text = text.trimStart()
      const end = text.indexOf(THOUGHTS_END)
      if (end >= 0) text = text.slice(end + THOUGHTS_END.length)
      else if (THOUGHTS.startsWith(text.slice(0, THOUGHTS.length))) continue
      hasAnswer = true
    }
    yield text
    text = ''
  }
}
