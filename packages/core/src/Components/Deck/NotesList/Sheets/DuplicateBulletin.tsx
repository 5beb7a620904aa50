import { FullScreenBulletin } from '@core/Components/Common/FullScreenBulletin/FullScreenBulletin'
import { SelectDeckView } from '@core/Components/Decks/SelectDeckView/SelectDeckView'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { Deck, DeckId } from '@core/Models/Deck'
import { useNotesListStore, useNotesListStoreApi } from '../Store/NotesListStore'
import { useDuplicateNotes } from './useDuplicateNotes'
import { useReopenPreview } from './useReopenPreview'

/** Asks for the deck that the chosen notes are copied to. */
export function DuplicateBulletin({ deck, onCopiedHere }: { deck: Deck; onCopiedHere: () => void }) {
  const target = useNotesListStore(state => state.duplicateTarget)
  const { closeDuplicateNote, resetSelectedNotes } = useNotesListStoreApi().getState()
  const { duplicateNotes, isNotesDuplicating } = useDuplicateNotes()
  const reopenPreview = useReopenPreview()

  const close = () => {
    closeDuplicateNote()
    resetSelectedNotes()
    reopenPreview(target?.noteIds[0])
  }
  const duplicateTo = (destinationDeckId: DeckId) => {
    if (!target?.noteIds.length) return
    duplicateNotes(target, deck.id, destinationDeckId, () => {
      close()
      if (destinationDeckId === deck.id) onCopiedHere()
    })
  }

  return (
    <FullScreenBulletin
      isVisible={target !== undefined}
      title={CoreI18n.t('SelectLocation_Title')}
      onClose={close}
    >
      <SelectDeckView
        deck={deck}
        mode="duplicate_note"
        shouldDisableFolderSelection
        isLoading={isNotesDuplicating}
        onSubmit={choice => {
          const destination = choice.type === 'hierarchy' ? choice.hierarchyRenderable.deck : undefined
          if (destination) duplicateTo(destination.id)
        }}
      />
    </FullScreenBulletin>
  )
}
