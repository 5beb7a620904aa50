import type { Note } from '@core/Models/Note'
import { useMemo, useState } from 'react'

/**
 * The note whose card is shown, as it was listed last. A frozen note may leave a filtered list while its card
 * is still there, and what is done to the card must not be done to another note.
 */
export function usePreviewedNote(notes: readonly Note[], noteId: Note['id']): Note | undefined {
  const [knownNotes] = useState(() => new Map<Note['id'], Note>())
  return useMemo(() => {
    for (const note of notes) knownNotes.set(note.id, note)
    return knownNotes.get(noteId)
  }, [knownNotes, notes, noteId])
}
