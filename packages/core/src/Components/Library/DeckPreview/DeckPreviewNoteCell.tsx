import { NoteAudioAndImageTag } from '@core/Components/Notes/NoteCell/NoteAudioAndImageTag'
import { NoteCell } from '@core/Components/Notes/NoteCell/NoteCell'
import type { AnySharedDeckExampleNote } from '@core/Models/SharedDeck'
import { memo } from 'react'

/** A note of another user's deck, without actions. */
export const DeckPreviewNoteCell = memo(function DeckPreviewNoteCell({
  note: { front, back, hasImage, hasAudio, ...note },
  numberOfCards = note.numberOfCards,
}: {
  note: AnySharedDeckExampleNote
  /** Replaces the note's own number. */
  numberOfCards?: number
}) {
  return (
    <NoteCell
      isDisabled
      accessibilityLabel="library_deck_preview_cards_list_bordered_cell"
      title={front.preview}
      body={back.preview}
      numberOfCards={numberOfCards}
      bottomView={<NoteAudioAndImageTag hasImage={hasImage} hasAudio={hasAudio} />}
    />
  )
})
