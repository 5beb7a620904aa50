import type { Deck, DeckId, FolderId } from '@core/Models/Deck'
import type { DeckSource, DeckState } from '@core/Models/DeckEnums'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { useCallback } from 'react'
import { type RequestOptions, useRequest } from '../../Utils/useRequest'
import { createDeckAction } from '../DecksActions'

export type NewDeck = {
  name: string
  parentId?: DeckId
  folderId?: FolderId
  source?: DeckSource
  state?: DeckState
  /** Where in the app the user created the deck. */
  location: string
  /** For drafts, which are logged when the user saves them. */
  skipDeckAddedEvent?: boolean
  onSuccess?: (deck: Deck) => void
}

export function useCreateDeck(options?: RequestOptions) {
  const [sendDeck, isCreatingDeck] = useRequest(createDeckAction, options)

  const createDeck = useCallback(
    ({ location, skipDeckAddedEvent, onSuccess, ...deck }: NewDeck) =>
      sendDeck(deck, {
        onSuccess(created) {
          if (!skipDeckAddedEvent) {
            const event = { type: 'created', location, num_cards: created.totalCardsCount }
            AppAnalytics.getInstance().logEvent('deck_added', event)
          }
          onSuccess?.(created)
        },
      }),
    [sendDeck],
  )
  return { createDeck, isCreatingDeck }
}
