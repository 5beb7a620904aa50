import { measureTexts } from '../../../rules/src/measureTexts.ts'
import type { NoteContent } from './NoteContent.ts'

/** The number of letters that the user has written in a note. */
export function measureNote({ fields, attachments }: NoteContent) {
  const masks = Object.values(attachments).flatMap(list => list.flatMap(({ io }) => io.masks))
  return measureTexts([
    ...Object.values(fields),
    ...masks.flatMap(({ front = '', back = '' }) => [front, back]),
  ])
}
