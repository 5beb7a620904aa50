import { CardPreviewFooter } from '@core/Components/CardPreview/CardPreviewHeader/CardPreviewFooter'
import { CardPreviewHeader } from '@core/Components/CardPreview/CardPreviewHeader/CardPreviewHeader'
import { CardsCarousel } from '@core/Components/CardPreview/CardsCarousel/CardsCarousel'
import { isEmptyCardItem } from '@core/Components/CardPreview/PreviewItem'
import { ActionsPopup } from '@core/Components/Common/ActionsPopup/ActionsPopup'
import { useAnchorRef } from '@core/DesignSystem/Anchor/useAnchorRef'
import { useIsVisible } from '@core/DesignSystem/Hooks/useIsVisible'
import type { BuilderPreviewCard } from '@core/Models/Card'
import type { Deck } from '@core/Models/Deck'
import type { Note } from '@core/Models/Note'
import { checkDeckPermission } from '@core/Store/Decks/Rules/checkDeckPermission'
import { useMemo, useState } from 'react'
import { getFirstSlotIndex } from './previewSlots'
import { useLoadCardsForPreview } from './useLoadCardsForPreview'
import { usePreviewNoteActions } from './usePreviewNoteActions'

/**
 * All notes of the preview, each as it was last listed. A frozen note may leave a filtered list while its card is still
 * visible: the card must stay marked, and actions must not affect another note.
 */
function useKnownNotes(notes: readonly Note[]): readonly Note[] {
  const [notesById] = useState(() => new Map<Note['id'], Note>())
  return useMemo(() => {
    for (const note of notes) notesById.set(note.id, note)
    return [...notesById.values()]
  }, [notesById, notes])
}

export type PreviewAction = 'edit' | 'select' | 'move' | 'delete' | 'duplicate' | 'freeze' | 'reverse'

export type PreviewHost = {
  deck: Deck
  /** In the order of the list. */
  notes: readonly Note[]
  /** For lists that load page by page. Otherwise the cards are counted. */
  totalCardsCount?: number
  /** Shows the actions for notes, such as edit and move. */
  shouldShowActions?: boolean
  /** Loads the next page of notes. */
  onLoadMore?: () => void
  /** Gets the note at which to reopen the preview, after a deletion or when the user cancels it. */
  onNoteDeleted?: (nextNoteId: Note['id'] | undefined) => void
  /** Called after the service has saved it: the note may have to leave the list. */
  onFreezeUnfreezeComplete?: () => void
  /** Called when the service has started the job. */
  onReverseUnreverseComplete?: () => void
  onMovePress?: (note: Note) => void
  onDuplicatePress?: (note: Note) => void
  onToggleSelection?: (noteId: Note['id'], numberOfCards: number, shouldScroll: true) => void
  /** `cardIndex` is the visible card's position in its note, and `cards` are the loaded cards of that note. */
  onRequestEditNote?: (note: Note, cardIndex: number, cards: BuilderPreviewCard[]) => void
}

export type PreviewContentProps = PreviewHost & {
  /** The preview opens at this note's first card. */
  noteId: Note['id']
  close: (shouldReopenPreview: boolean) => void
  onActionPerform: (action: PreviewAction) => void
  onCardViewed: () => void
}

export function CardPreviewContent(props: PreviewContentProps) {
  const { deck, notes, noteId, close, shouldShowActions = false } = props
  const [isPopupVisible, popup] = useIsVisible()
  const popupAnchorRef = useAnchorRef()
  const { recreatePreviewForNote, ...carousel } = useLoadCardsForPreview(
    noteId,
    deck.id,
    notes,
    props.onCardViewed,
    props.onLoadMore,
  )
  const { previewData, currentIndex } = carousel
  const knownNotes = useKnownNotes(notes)
  const shownNoteId = previewData[currentIndex]?.libraryNoteId ?? noteId
  const note = knownNotes.find(({ id }) => id === shownNoteId)
  const { items, closeForAction } = usePreviewNoteActions(props, note, recreatePreviewForNote)

  const editNote = () => {
    if (!note) return
    const cardIndex = currentIndex - getFirstSlotIndex(previewData, note.id)
    const cards = previewData.flatMap(item =>
      isEmptyCardItem(item) || item.libraryNoteId !== note.id ? [] : [item],
    )
    closeForAction('edit', () => props.onRequestEditNote?.(note, cardIndex, cards))
  }
  const controls = {
    onClose: () => close(false),
    ...(shouldShowActions && {
      onRequestEditNote: editNote,
      canEditNote: checkDeckPermission(deck, 'edit_card_note'),
      showActionsPopup: popup.show,
      actionsPopupAnchorRef: popupAnchorRef,
    }),
  }

  return (
    <>
      <CardPreviewHeader
        currentCard={Math.max(0, currentIndex) + 1}
        totalCards={props.totalCardsCount ?? previewData.length}
        {...controls}
      />
      <CardsCarousel {...carousel} deck={deck} notes={knownNotes} onClose={controls.onClose} />
      <CardPreviewFooter {...controls} />
      {shouldShowActions && (
        <ActionsPopup
          isVisible={isPopupVisible}
          isVisibleAnalyticsEvent="view_card_setting_screen"
          items={items}
          popoverAnchorRef={popupAnchorRef}
          onClose={popup.hide}
        />
      )}
    </>
  )
}
