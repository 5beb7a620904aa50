import type { DeckId } from '@core/Models/Deck'
import type { LightHierarchy } from '@core/Models/Hierarchy'
import { getParentDeckIds } from '../Decks/Arrangement/lightHierarchy'

/** Whether the destination is the deck itself or lies anywhere inside it. */
export const checkIsDeckRecursiveSubdeck = (
  lightHierarchy: LightHierarchy,
  deckId: DeckId,
  destinationDeckId: DeckId,
) => destinationDeckId === deckId || getParentDeckIds(destinationDeckId, lightHierarchy).includes(deckId)
