import type { DeckId } from '@core/Models/Deck'
import { useRequest } from '../../Utils/useRequest'
import { updateDeckAction } from '../DecksActions'

export function useUpdateDeckName() {
  const [updateDeck, isLoading] = useRequest(updateDeckAction)
  const updateDeckName = (deckId: DeckId, name: string, onSuccess: () => void) =>
    updateDeck({ deckId, params: { name }, isSilent: true }, { onSuccess })
  return { updateDeckName, isLoading }
}
