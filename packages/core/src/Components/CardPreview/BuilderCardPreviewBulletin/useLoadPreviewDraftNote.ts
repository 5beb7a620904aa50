import { useIsVisible } from '@core/DesignSystem/Hooks/useIsVisible'
import { useLatestCallback } from '@core/DesignSystem/Hooks/useLatestCallback'
import { previewDraftNoteAction } from '@core/Store/Notes/NotesActions'
import type { NoteContent } from '@core/Store/Notes/NotesAPI'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'
import { clamp } from '@core/Utils/clamp'
import { increaseCardPreviewHintCounterIfNeeded } from '../cardPreviewHint'
import type { PreviewItem } from '../PreviewItem'
import { useCarouselControl } from '../useCarouselControl'

export type DraftRequest = NoteContent & {
  initialCardIndex?: number
}

const NO_CARDS: PreviewItem[] = []

/** Asks the service for the cards of an unsaved note, and opens their preview. */
export function useLoadPreviewDraftNote(setIsLoading: (isLoading: boolean) => void) {
  const dispatch = useAppDispatch()
  const [isVisible, { show, hide }] = useIsVisible()
  const { setPreviewData, resetData, ...carousel } = useCarouselControl({
    initialData: NO_CARDS,
    initialIndex: 0,
  })
  const { previewData, onCardIndexChange } = carousel

  const loadPreviewDraftNote = useLatestCallback(({ initialCardIndex = 0, ...content }: DraftRequest) => {
    setIsLoading(true)
    dispatch(
      previewDraftNoteAction({
        ...content,
        onComplete({ data: cards }) {
          setIsLoading(false)
          // The user has already seen the error.
          if (!cards) return
          setPreviewData(cards)
          onCardIndexChange(clamp(initialCardIndex, 0, cards.length - 1))
          show()
        },
      }),
    )
  })
  return {
    ...carousel,
    isVisible,
    loadPreviewDraftNote,
    hide: useLatestCallback(() => {
      resetData()
      hide()
    }),
    onSnapToItem: useLatestCallback((index: number) => {
      increaseCardPreviewHintCounterIfNeeded()
      if (previewData[index]) onCardIndexChange(index)
    }),
  }
}
