import type { DeckId } from '@core/Models/Deck'
import type { LibraryDeckId } from '@core/Models/LibraryDeck'
import type { OnError, OnResult } from '@core/Store/Utils/Completion'
import { createAction } from '@reduxjs/toolkit'

/** Copies a deck to the user's own. The callback gets the copy's id. */
export const cloneDeckAction = createAction<{
  deckId: LibraryDeckId
  searchQuery?: string
  onComplete: OnResult<DeckId | undefined>
}>('library/cloneDeck')
export const cloneDeckSucceededAction = createAction('library/cloneDeckSucceeded')
export const cloneDeckFailedAction = createAction('library/cloneDeckFailed')

export const loadLibraryDeckAction = createAction<{ deckId: LibraryDeckId; onComplete?: OnError }>(
  'library/loadLibraryDeck',
)
