import { measureTexts } from '../../../rules/src/measureTexts.ts'
import { listMaskTexts, type NoteContent } from './NoteContent.ts'

/** The number of letters that the user has written in a note. */
export const measureNote = (content: NoteContent) =>
  measureTexts([...Object.values(content.fields), ...listMaskTexts(content)])
