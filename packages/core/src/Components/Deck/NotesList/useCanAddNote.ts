import type { Deck } from '@core/Models/Deck'
import { checkDeckPermission } from '@core/Store/Decks/Rules/checkDeckPermission'
import { useNotesListStore } from './Store/NotesListStore'

/** Not for those who may only look, nor while a note is on view. */
export function useCanAddNote(deck: Deck): boolean {
  const isPreviewOpen = useNotesListStore(({ notePreviewId }) => notePreviewId !== undefined)
  return !isPreviewOpen && checkDeckPermission(deck, 'add_note')
}
