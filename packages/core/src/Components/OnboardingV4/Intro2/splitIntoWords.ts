type Token = { type: 'break' } | { type: 'word'; text: string; index: number }

/** The words of a text in order, each with the space before it. */
export function splitIntoWords(text: string): Token[] {
  let index = 0
  return text.split('\n').flatMap((line, lineIndex) => {
    const words = line.split(' ').map((word, place): Token => {
      const token = { type: 'word' as const, text: place ? ` ${word}` : word, index }
      index += 1
      return token
    })
    return lineIndex ? [{ type: 'break' }, ...words] : words
  })
}
