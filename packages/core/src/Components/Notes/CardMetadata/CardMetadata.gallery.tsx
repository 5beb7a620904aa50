import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import type { GalleryPage } from '@core/Gallery/types'
import { CardAnswerButtonType } from '@core/Models/CardAnswerButton'
import { LearningState } from '@core/Models/LearningState'
import { useCardMetadataStore } from '@core/Store/CardMetadata/useCardMetadataStore'
import { buildCard, buildCardSide } from '@core/Testing/Builders/buildCard'
import { buildDeck } from '@core/Testing/Builders/buildDeck'
import { buildNote } from '@core/Testing/Builders/buildNote'
import { CardMetadataBulletin } from './CardMetadataBulletin'

const NOW = 1_790_000_000
const DAY = 86_400

const createMetadata = (id: number) => ({
  id,
  deckId: 1,
  createdAt: NOW - 60 * DAY,
  nextReviewAt: NOW + 900 * DAY,
  learningState: LearningState.graduated,
  interval: 21_600,
  reviewCount: 12,
  easeFactor: 250,
  avgReviewTime: 8400,
})

const ANSWERS = Object.values(CardAnswerButtonType)
const createReviews = (count: number) =>
  Array.from({ length: count }, (_, index) => ({
    id: NOW - index * DAY,
    time: NOW - index * DAY,
    answer: ANSWERS[index % ANSWERS.length] ?? 'good',
    interval: index % 4 === 3 ? null : `${index + 1} days`,
    reviewDurationMs: index % 5 === 4 ? null : 5000 + index * 30_000,
  }))

const CARDS = [
  buildCard({ id: 1, front: buildCardSide('In <cloze>1492</cloze> Columbus sailed the ocean blue') }),
  buildCard({ id: 2, front: buildCardSide('In 1492 Columbus sailed the <cloze>ocean blue</cloze>') }),
]

const open = (numberOfCards: number, numberOfReviews: number) =>
  useCardMetadataStore.setState({
    note: buildNote({ label: { type: 'cloze' } }),
    deck: buildDeck(),
    cards: CARDS.slice(0, numberOfCards),
    metadata: [createMetadata(1), createMetadata(2)],
    activeCardIndex: 0,
    reviewHistory: createReviews(numberOfReviews),
  })

function Example({ cards, reviews }: { cards: number; reviews: number }) {
  return <Button accessibilityLabel="open_history" title="Open" onPress={() => open(cards, reviews)} />
}

export const page: GalleryPage = {
  title: 'Learning history',
  states: [
    {
      name: 'two cards, ten reviews',
      render: () => (
        <>
          <Example cards={2} reviews={10} />
          <CardMetadataBulletin />
        </>
      ),
    },
    { name: 'one card, one review', render: () => <Example cards={1} reviews={1} /> },
    { name: 'never studied', render: () => <Example cards={1} reviews={0} /> },
  ],
}
