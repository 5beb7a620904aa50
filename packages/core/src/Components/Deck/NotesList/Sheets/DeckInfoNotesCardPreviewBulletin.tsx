import { NotesCardPreviewBulletin } from '@core/Components/Notes/NotesCardPreviewBulletin/NotesCardPreviewBulletin'
import type { Deck } from '@core/Models/Deck'
import type { Note } from '@core/Models/Note'
import { useNotesListStore, useNotesListStoreApi } from '../Store/NotesListStore'
import { useReopenPreview } from './useReopenPreview'

type Props = {
  deck: Deck
  shownNotes: readonly Note[]
  /** True without a search and without filters. */
  isWholeDeck: boolean
  onLoadMore: () => void
  onRequestEditNote: (note: Note) => void
  onFreezeUnfreezeComplete: () => void
  onReverseUnreverseComplete: () => void
  onToggleSelection: (noteId: Note['id'], numberOfCards: number, shouldScroll: boolean) => void
}

/** The cards of the listed notes, one at a time. */
export function DeckInfoNotesCardPreviewBulletin({ deck, shownNotes, isWholeDeck, ...props }: Props) {
  const notePreviewId = useNotesListStore(state => state.notePreviewId)
  const store = useNotesListStoreApi().getState()
  return (
    <NotesCardPreviewBulletin
      shouldShowActions
      deck={deck}
      notes={shownNotes}
      selectedNoteId={notePreviewId}
      totalCardsCount={isWholeDeck ? deck.totalCardsCount : undefined}
      onClose={({ shouldReopenPreview }) => store.closeNotePreviewBulletin(shouldReopenPreview)}
      onMovePress={store.openMoveNote}
      onDuplicatePress={store.openDuplicateNote}
      onNoteDeleted={useReopenPreview()}
      {...props}
    />
  )
}
