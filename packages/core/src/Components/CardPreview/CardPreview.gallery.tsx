import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { useIsVisible } from '@core/DesignSystem/Hooks/useIsVisible'
import type { GalleryPage } from '@core/Gallery/types'
import { createFailedContentState, NOT_STARTED_CONTENT_STATE } from '@core/Store/Utils/ContentState'
import { buildCard, buildCardSide } from '@core/Testing/Builders/buildCard'
import { buildDeck } from '@core/Testing/Builders/buildDeck'
import { buildNote } from '@core/Testing/Builders/buildNote'
import { SAMPLE_CARDS } from '../CardView/Gallery/sampleCards'
import { CardPreviewBulletin } from './CardPreviewBulletin/CardPreviewBulletin'
import { CardPreviewFooter } from './CardPreviewHeader/CardPreviewFooter'
import { CardPreviewHeader } from './CardPreviewHeader/CardPreviewHeader'
import { CardsCarousel } from './CardsCarousel/CardsCarousel'
import type { PreviewItem } from './PreviewItem'
import { useCarouselControl } from './useCarouselControl'

const createCard = (name: string, { question, answer }: { question: string; answer: string }) =>
  buildCard({
    id: name,
    libraryNoteId: name,
    front: { ...buildCardSide(name), rawHtml: question },
    back: { ...buildCardSide(name), rawHtml: answer },
  })

const ITEMS: PreviewItem[] = [
  ...Object.entries(SAMPLE_CARDS).map(([name, card]) => createCard(name, card)),
  { libraryNoteId: 'loading', contentState: NOT_STARTED_CONTENT_STATE },
  { libraryNoteId: 'failed', contentState: createFailedContentState(undefined) },
]
const NOTES = [buildNote({ id: String(ITEMS[1]?.libraryNoteId), isFrozen: true })]

const act = () => {}

function Example({ withActions }: { withActions: boolean }) {
  const [isVisible, { show, hide }] = useIsVisible()
  const { onCardIndexChange, ...carousel } = useCarouselControl({ initialData: ITEMS, initialIndex: 0 })
  const controls = {
    onClose: hide,
    ...(withActions && { canEditNote: true, onRequestEditNote: act, showActionsPopup: act }),
  }
  return (
    <>
      <Button accessibilityLabel="open_preview" title="Open" onPress={show} />
      <CardPreviewBulletin isVisible={isVisible} onBackButtonPress={hide}>
        <CardPreviewHeader currentCard={carousel.currentIndex + 1} totalCards={ITEMS.length} {...controls} />
        <CardsCarousel
          {...carousel}
          deck={buildDeck()}
          notes={NOTES}
          onSnapToItem={onCardIndexChange}
          onClose={hide}
        />
        <CardPreviewFooter {...controls} />
      </CardPreviewBulletin>
    </>
  )
}

export const page: GalleryPage = {
  title: 'Card preview',
  states: [
    { name: 'with actions', render: () => <Example withActions /> },
    { name: 'to look at only', render: () => <Example withActions={false} /> },
  ],
}
