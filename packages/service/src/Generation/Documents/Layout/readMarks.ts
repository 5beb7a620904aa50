import type { Item } from './readPieces.ts'

interface Mark {
  type: string
  tag?: string
}

/**
 * Heeds what a file says about its own text. Browsers and word processors mark the date, title and address in the
 * margins as artifacts. Browsers also draw the dots of a list, and leave the label before each point empty.
 */
export function readMarks(items: readonly (Item | Mark)[]): Item[] {
  let artifactDepth = 0
  let hasDot = false
  const texts = items.flatMap((item, index) => {
    if ('str' in item) {
      if (artifactDepth) return []
      if (!hasDot || !item.str.trim()) return item
      hasDot = false
      return { ...item, str: `• ${item.str}` }
    }
    const isEnd = item.type === 'endMarkedContent'
    const before = items[index - 1]
    if (artifactDepth || item.tag === 'Artifact') artifactDepth += isEnd ? -1 : 1
    hasDot ||= isEnd && before !== undefined && 'tag' in before && before.tag === 'Lbl'
    return []
  })
  // Better the text of a margin than none.
  return texts.some(({ str }) => str.trim()) ? texts : items.filter(item => 'str' in item)
}
