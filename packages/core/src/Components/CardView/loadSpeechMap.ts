import type { Card } from '@core/Models/Card'
import type { DeckId } from '@core/Models/Deck'
import { NotesAPI } from '@core/Store/Notes/NotesAPI'

/** A request of its own: loading cards through the store would cancel the loads of other screens, and they this one. */
export async function loadSpeechMap(cardId: Card['id'], deckId: DeckId) {
  const { response } = await NotesAPI.getCards([cardId], deckId)
  return response?.data.find(({ id }) => id === cardId)?.textToSpeechMap
}
