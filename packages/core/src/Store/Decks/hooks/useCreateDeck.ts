import { Alert } from '@core/DesignSystem/Alert/Alert'
import type { Deck, DeckId, FolderId } from '@core/Models/Deck'
import type { DeckSource, DeckState } from '@core/Models/DeckEnums'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { useCallback, useState } from 'react'
import { useAppDispatch } from '../../Utils/useAppDispatch'
import { createDeckAction } from '../DecksActions'

export type NewDeck = {
  name: string
  parentId?: DeckId
  folderId?: FolderId
  source?: DeckSource
  state?: DeckState
  /** Where in the app the deck was made. */
  location: string
  /** For drafts, which are reported once they are kept. */
  skipDeckAddedEvent?: boolean
  onSuccess?: (deck: Deck) => void
}

export function useCreateDeck() {
  const dispatch = useAppDispatch()
  const [isCreatingDeck, setIsCreatingDeck] = useState(false)

  const createDeck = useCallback(
    ({ location, skipDeckAddedEvent, onSuccess, ...deck }: NewDeck) => {
      setIsCreatingDeck(true)
      const onComplete: Parameters<typeof createDeckAction>[0]['onComplete'] = ({ data, error }) => {
        setIsCreatingDeck(false)
        if (!data) return Alert.showError(error)
        if (!skipDeckAddedEvent) {
          const event = { type: 'created', location, num_cards: data.totalCardsCount }
          AppAnalytics.getInstance().logEvent('deck_added', event)
        }
        onSuccess?.(data)
      }
      dispatch(createDeckAction({ ...deck, onComplete }))
    },
    [dispatch],
  )
  return { createDeck, isCreatingDeck }
}
