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
      else if (THOUGHTS.startsWith(text.slice(0, THOUGHTS.length))) {
        // Some think for a whole book. All of it would be searched again with each word.
        text = text.slice(0, THOUGHTS.length) + text.slice(THOUGHTS.length).slice(-THOUGHTS_END.length)
        continue
      }
      hasAnswer = true
    }
    yield text
    text = ''
  }
}
