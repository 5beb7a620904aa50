import type { DeckCollaboration } from '@core/Models/Deck'
import { DeckCollaborationRole, DeckCollaborationState } from '@core/Models/DeckEnums'
import { LogError } from '@core/Services/CrashReporting/Log'

/** A deck record or a deck of the light tree. The field may be missing if the answer broke its schema. */
export type SharedRecord = { collaboration?: DeckCollaboration }

function getCollaboration(deck: SharedRecord, asker: string): DeckCollaboration | undefined {
  if (!deck.collaboration) {
    LogError(new Error(`[${asker}] Deck collaboration is not defined`), { extra: { deck } })
  }
  return deck.collaboration
}

export const checkIsOwnedDeck = (deck: SharedRecord): boolean =>
  getCollaboration(deck, 'checkIsOwnedDeck')?.role === DeckCollaborationRole.owner

/** False if the owner has deleted the deck or removed the user's access. */
export const checkIsDeckCollaborationActive = (deck: SharedRecord): boolean =>
  getCollaboration(deck, 'checkIsDeckCollaborationActive')?.state === DeckCollaborationState.active
