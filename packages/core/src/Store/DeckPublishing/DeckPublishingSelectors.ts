import type { DeckRevisionId } from '@core/Models/PublicDeck'
import type { AppState } from '../AppState'

export const selectDeckRevision = (revisionId: DeckRevisionId | undefined) => (state: AppState) =>
  revisionId === undefined ? undefined : state.decks.deckRevisions[revisionId]
