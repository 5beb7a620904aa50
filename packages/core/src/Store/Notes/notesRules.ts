import type { Note, NoteId } from '@core/Models/Note'

/** The prefix of notes from the public library, before their number. */
export const NOTE_ID_PREFIX = 'library-'

const getBareId = (id: NoteId) => String(id).replace(NOTE_ID_PREFIX, '')

/** The service answers with plain numbers, while ids in the list may have a prefix. */
export function setNotesFrozen(notes: Note[], ids: readonly NoteId[], isFrozen: boolean): Note[] {
  const bareIds = new Set(ids.map(getBareId))
  return notes.map(note => (bareIds.has(getBareId(note.id)) ? { ...note, isFrozen } : note))
}

export function removeNotes(notes: Note[], ids: readonly NoteId[]): Note[] {
  const removedIds = new Set(ids.map(String))
  return notes.filter(({ id }) => !removedIds.has(id))
}

/** Replaces the edited note by the saved one, which may have a new id. */
export const replaceNote = (notes: Note[], id: NoteId, note: Note): Note[] =>
  notes.map(other => (other.id === String(id) ? note : other))

/**
 * The note to show after others leave the list: the next one, or else the previous one. Call it while they are still in
 * the list.
 */
export function findAnyNearNoteIndex(
  notes: readonly Pick<Note, 'id'>[],
  removedIds: readonly NoteId[],
): Note['id'] | undefined {
  const getIndex = (id: NoteId | undefined) => notes.findIndex(note => note.id === String(id))
  return (notes[getIndex(removedIds.at(-1)) + 1] ?? notes[getIndex(removedIds[0]) - 1])?.id
}
