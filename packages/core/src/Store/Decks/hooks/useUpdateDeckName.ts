import type { DeckId } from '@core/Models/Deck'
import { type RequestOptions, useRequest } from '../../Utils/useRequest'
import { updateDeckAction } from '../DecksActions'

export function useUpdateDeckName(options?: RequestOptions) {
  const [updateDeck, isLoading] = useRequest(updateDeckAction, options)
  const updateDeckName = (deckId: DeckId, name: string, onSuccess: () => void) =>
    updateDeck({ deckId, params: { name }, isSilent: true }, { onSuccess })
  return { updateDeckName, isLoading }
}
