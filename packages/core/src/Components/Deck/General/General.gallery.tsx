import type { GalleryPage } from '@core/Gallery/types'
import type { Deck } from '@core/Models/Deck'
import { DeckCollaborationRole, DeckCollaborationState, DeckState } from '@core/Models/DeckEnums'
import { buildDeck, buildSpeedLearningDeck } from '@core/Testing/Builders/buildDeck'
import { General } from './General'

const show = (name: string, deck: Deck) => ({
  name,
  render: () => (
    <General
      deck={deck}
      isLoadingLearningData={false}
      onRequestLearn={() => {}}
      onRootDeckNamePress={() => {}}
      onRequestPublishDeck={() => {}}
    />
  ),
})

const inTwoHours = Math.floor(Date.now() / 1000) + 2 * 60 * 60
const nothingDue = { newCardsCount: 0, learningCardsCount: 0, graduatedCardsCount: 0 }
const viewer = { count: 3, role: DeckCollaborationRole.viewer, state: DeckCollaborationState.active }

export const page: GalleryPage = {
  title: 'Overview of a deck',
  states: [
    show('cards to study', buildDeck({ totalCardsCount: 120, frozenCardsCount: 2 })),
    show('all done', buildDeck({ ...nothingDue, nextCardAppearsAt: inTwoHours })),
    show(
      'a long name, many cards, another user’s',
      buildDeck({
        name: 'Anatomy of the human hand and forearm with all muscles, nerves and vessels for the second exam',
        collaboration: viewer,
        newCardsCount: 2950,
        totalCardsCount: 3000,
        totalNotStudiedCount: 2950,
      }),
    ),
    show(
      'a job at work',
      buildDeck({ state: DeckState.bulkReversing, notesReverseCounters: { total: 120, processed: 30 } }),
    ),
    show('fast review', buildSpeedLearningDeck({ newCardsCount: 0, studyAgainCardsCount: 0 })),
  ],
}
