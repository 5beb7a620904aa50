import type { CollectionNote } from './CollectionDatabase.ts'

const OPENING = /\{\{c([\d,]+)::/gi

const listNumbers = (field: string) => [
  ...new Set([...field.matchAll(OPENING)].flatMap(([, numbers = '']) => numbers.split(',').map(Number))),
]

/**
 * In a collection, a field with hidden words shows only on the cards that ask for one of them. Each such field becomes
 * a note of its own here, or its card would show the answers of all others.
 */
export function splitClozeFields(note: CollectionNote): CollectionNote[] {
  const asked = new Set(note.cards.map(({ number }) => number + 1))
  const numbers = note.fields.map(field => listNumbers(field).filter(number => asked.has(number)))
  const isShared = numbers.flat().length > new Set(numbers.flat()).size
  const parts = numbers.flatMap((own, index) => (own.length ? { own, index } : []))
  if (isShared || parts.length < 2) return [note]
  return parts.map(({ own, index }) => ({
    ...note,
    fields: note.fields.map((field, other) => (other !== index && numbers[other]?.length ? '' : field)),
    cards: note.cards.filter(({ number }) => own.includes(number + 1)),
  }))
}
