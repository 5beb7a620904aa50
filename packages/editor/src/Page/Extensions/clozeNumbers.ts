import type { Node } from '@tiptap/pm/model'

export const CLOZE_DEFAULT_NUMBER = 1

/** Every cloze number of the document once, ascending. */
export function getAllClozeNumbers(document: Node) {
  const numbers = new Set<number>()
  document.descendants(node => {
    for (const { type, attrs } of node.marks) if (type.name === 'cloze') numbers.add(Number(attrs.number))
  })
  return [...numbers].filter(Number.isFinite).sort((one, other) => one - other)
}

/** One above the highest. Gaps stay: a number names a card, which must not return with another text. */
export const getNextClozeNumber = (document: Node) =>
  (getAllClozeNumbers(document).at(-1) ?? CLOZE_DEFAULT_NUMBER - 1) + 1

/** Whether several clozes have this number and are asked by one card. */
export function checkIsSharedNumber(document: Node, number: number) {
  let count = 0
  let end = -1
  document.descendants((node, position) => {
    if (!node.marks.some(({ type, attrs }) => type.name === 'cloze' && Number(attrs.number) === number))
      return
    if (position !== end) count += 1
    end = position + node.nodeSize
  })
  return count > 1
}
