import type { Deck } from '@core/Models/Deck'
import { checkDeckPermission } from '@core/Store/Decks/Rules/checkDeckPermission'
import { useNotesListStore } from './Store/NotesListStore'

/** False for users who may only view the deck, and while the preview is open. */
export function useCanAddNote(deck: Deck): boolean {
  const isPreviewOpen = useNotesListStore(({ notePreviewId }) => notePreviewId !== undefined)
  return !isPreviewOpen && checkDeckPermission(deck, 'add_note')
}
