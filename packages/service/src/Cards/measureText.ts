import type { NoteContent } from './NoteContent.ts'

/** Letters of one note, all its texts together: forty pages of a book. Every look at its cards works through them. */
export const LONGEST_NOTE = 100_000

/** Pictures that were pasted as text. They have no sign that anything looks for. */
const DATA = /;base64,[\w+/=]+/g

/** How much a person has written in a note. */
export function measureText({ fields, attachments }: NoteContent) {
  const masks = Object.values(attachments).flatMap(list => list.flatMap(({ io }) => io.masks))
  const texts = [...Object.values(fields), ...masks.flatMap(({ front = '', back = '' }) => [front, back])]
  return texts.reduce((sum, text) => sum + text.replace(DATA, '').length, 0)
}
