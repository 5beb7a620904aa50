const LONGEST_NAME = 60
/** What is read of a line, which may be a whole book. */
const LONGEST_START = 1000

/** Between two words, where the language parts them. */
const findEnd = (name: string) => {
  const blank = name.lastIndexOf(' ', LONGEST_NAME)
  return blank > 0 ? blank : LONGEST_NAME
}

/** "20 cards about organic chemistry" makes the deck "Organic chemistry"; a long text lends its first words. */
export function nameDeck(prompt: string) {
  const [line = ''] = prompt.trim().slice(0, LONGEST_START).split('\n')
  const name = line
    // The marks of a heading in Markdown, or of a point in a list.
    .replace(/^[#>*•\s-]+|\*\*/g, '')
    .replace(/^(please |can you |could you )?(create|make|generate|give me|write|i want|i need)\b/i, '')
    .replace(/\b\d+\s+(\p{L}+\s+)?(flash\s?)?cards?\b/giu, '')
    .replace(/^[\s,;:]*(flash\s?cards?\s+)?(about|on|for|of)\b/i, '')
    .replace(/^[\s,;:.]+|[\s,;:.]+$/g, '')
  const short = name.length > LONGEST_NAME ? `${name.slice(0, findEnd(name)).trim()}…` : name
  return (short.charAt(0).toUpperCase() + short.slice(1) || line.slice(0, LONGEST_NAME)).trim()
}
