import { CardPreviewBulletin } from '@core/Components/CardPreview/CardPreviewBulletin/CardPreviewBulletin'
import { CardPreviewFooter } from '@core/Components/CardPreview/CardPreviewHeader/CardPreviewFooter'
import { CardPreviewHeader } from '@core/Components/CardPreview/CardPreviewHeader/CardPreviewHeader'
import { CardsCarousel } from '@core/Components/CardPreview/CardsCarousel/CardsCarousel'
import { increaseCardPreviewHintCounterIfNeeded } from '@core/Components/CardPreview/cardPreviewHint'
import { useCarouselControl } from '@core/Components/CardPreview/useCarouselControl'
import { ShortcutScopeKey } from '@core/DesignSystem/KeyboardShortcuts/ShortcutScopeKey'
import { useShortcutScope } from '@core/DesignSystem/KeyboardShortcuts/useShortcutScope'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { Card } from '@core/Models/Card'
import type { Deck } from '@core/Models/Deck'

type Props = { deck: Deck; cards: readonly Card[]; isVisible: boolean; onClose: () => void }

/** The deck's cards with the same question as the new note. */
export function DuplicatedCardsPreviewBulletin({ deck, cards, isVisible, onClose }: Props) {
  const carousel = useCarouselControl<Card>({ initialData: [], initialIndex: 0 })
  useShortcutScope(ShortcutScopeKey.cardPreview, isVisible)

  const close = () => {
    carousel.resetData()
    onClose()
  }
  const goTo = (index: number) => {
    increaseCardPreviewHintCounterIfNeeded()
    carousel.onCardIndexChange(index)
  }
  return (
    <CardPreviewBulletin
      accessibilityLabel={CoreI18n.t('Spoken_Preview')}
      isVisible={isVisible}
      onClose={close}
      onBackButtonPress={close}
    >
      <CardPreviewHeader currentCard={carousel.currentIndex + 1} totalCards={cards.length} onClose={close} />
      <CardsCarousel
        previewData={cards}
        currentIndex={carousel.currentIndex}
        toggleShowAnswer={carousel.toggleShowAnswer}
        checkIsAnswerShowed={carousel.checkIsAnswerShowed}
        deck={deck}
        onSnapToItem={goTo}
        onClose={close}
      />
      <CardPreviewFooter onClose={close} />
    </CardPreviewBulletin>
  )
}
