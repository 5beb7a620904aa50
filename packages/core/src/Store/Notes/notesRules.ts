import type { Note, NoteId } from '@core/Models/Note'

/** Notes that came from the public library carry it before their number. */
export const NOTE_ID_PREFIX = 'library-'

/** Freezing answers with bare numbers, whatever form the list's ids have. */
function checkIsSameNote({ id }: Note, ids: readonly NoteId[]) {
  const bareId = id.replace(NOTE_ID_PREFIX, '')
  return ids.some(changedId => String(changedId).replace(NOTE_ID_PREFIX, '') === bareId)
}

export const setNotesFrozen = (notes: Note[], ids: readonly NoteId[], isFrozen: boolean): Note[] =>
  notes.map(note => (checkIsSameNote(note, ids) ? { ...note, isFrozen } : note))

export const removeNotes = (notes: Note[], ids: readonly NoteId[]): Note[] =>
  notes.filter(({ id }) => !ids.some(removedId => String(removedId) === id))

/** The saved note takes the edited one's place, also under a new id. */
export const replaceNote = (notes: Note[], id: NoteId, note: Note): Note[] =>
  notes.map(other => (other.id === String(id) ? note : other))

/**
 * The note to show when some leave the list: the one after them, else the one before. They are expected to be
 * still in the list.
 */
export function findAnyNearNoteIndex(
  notes: readonly Pick<Note, 'id'>[],
  removedIds: readonly NoteId[],
): Note['id'] | undefined {
  const getIndex = (id: NoteId | undefined) => notes.findIndex(note => note.id === String(id))
  return (notes[getIndex(removedIds.at(-1)) + 1] ?? notes[getIndex(removedIds[0]) - 1])?.id
}
