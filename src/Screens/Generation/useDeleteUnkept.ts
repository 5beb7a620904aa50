import type { DeckId } from '@core/Models/Deck'
import type { Note } from '@core/Models/Note'
import { deleteDeckAction } from '@core/Store/Decks/DecksActions'
import { aiStreamCancelAction, deleteNotesAction } from '@core/Store/Notes/NotesActions'
import { useRequest } from '@core/Store/Utils/useRequest'

type Unkept = {
  deckId: DeckId
  /** True to delete the deck with its notes. */
  isNewDeck: boolean
  notes: readonly Note[]
  /** The generation of the notes, which is stopped if it is still running. */
  streamId?: string | null
  /** Also called if deleting them has failed. */
  onLeave: () => void
}

/** Deletes new notes that the user has reviewed and does not want to keep. */
export function useDeleteUnkept() {
  const [deleteDeck] = useRequest(deleteDeckAction)
  const [deleteNotes] = useRequest(deleteNotesAction)
  const [cancelStream] = useRequest(aiStreamCancelAction, { isBlocking: true })

  return ({ deckId, isNewDeck, notes, streamId, onLeave }: Unkept) => {
    const handlers = { onEnd: onLeave }
    const ids = notes.map(({ id }) => id)
    if (isNewDeck) deleteDeck({ deckId }, handlers)
    else if (streamId) cancelStream({ streamId, shouldDeleteNotes: true }, handlers)
    else if (ids.length > 0) deleteNotes({ ids, deckId }, handlers)
    else onLeave()
  }
}
