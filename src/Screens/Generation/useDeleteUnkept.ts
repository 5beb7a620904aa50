import type { DeckId } from '@core/Models/Deck'
import type { Note } from '@core/Models/Note'
import { deleteDeckAction } from '@core/Store/Decks/DecksActions'
import { aiStreamCancelAction, deleteNotesAction } from '@core/Store/Notes/NotesActions'
import { useRequest } from '@core/Store/Utils/useRequest'

type Unkept = {
  deckId: DeckId
  /** The deck goes along with its notes. */
  isNewDeck: boolean
  notes: readonly Note[]
  /** Of notes that may still be in the making: it is stopped as well. */
  streamId?: string | null
  /** Called whether or not they could be deleted. */
  onLeave: () => void
}

/** Deletes new notes that somebody has looked through and does not want to keep. */
export function useDeleteUnkept() {
  const [deleteDeck] = useRequest(deleteDeckAction)
  const [deleteNotes] = useRequest(deleteNotesAction)
  const [cancelStream] = useRequest(aiStreamCancelAction)

  return ({ deckId, isNewDeck, notes, streamId, onLeave }: Unkept) => {
    const handlers = { onEnd: onLeave }
    const ids = notes.map(({ id }) => id)
    if (isNewDeck) deleteDeck({ deckId }, handlers)
    else if (streamId) cancelStream({ streamId, shouldDeleteNotes: true }, handlers)
    else if (ids.length > 0) deleteNotes({ ids, deckId }, handlers)
    else onLeave()
  }
}
