import type { DeckCollaborator, DeckId } from '@core/Models/Deck'
import type { AppState } from '../AppState'

const NO_COLLABORATORS: DeckCollaborator[] = []
export const selectDeckCollaborators = (deckId: DeckId) => (state: AppState) =>
  state.deckSharing.collaboratorsMap[deckId] ?? NO_COLLABORATORS
