import { fetchInternalAuthorized } from '@core/API/fetchInternal'
import { type Card, CardSchema } from '@core/Models/Card'
import type { DeckId } from '@core/Models/Deck'
import { array } from 'superstruct'

/** Asks by itself: a load of cards through the store would end those of other screens, and they this one. */
export async function loadSpeechMap(cardId: Card['id'], deckId: DeckId) {
  const query = new URLSearchParams({ ids: String(cardId), deck_id: String(deckId) })
  const { response } = await fetchInternalAuthorized({
    path: `notes/cards?${query}`,
    requestInit: { method: 'GET' },
    schema: array(CardSchema),
  })
  return response?.data.find(({ id }) => id === cardId)?.textToSpeechMap
}
