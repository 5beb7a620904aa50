import type { DeckId } from '@core/Models/Deck'
import type { DeckRevision, DeckRevisionId } from '@core/Models/PublicDeck'
import type { OnError } from '@core/Store/Utils/Completion'
import { createAction } from '@reduxjs/toolkit'

export const publishDeckAction = createAction<{
  deckId: DeckId
  name: string
  description: string
  onComplete: OnError
}>('decks/publishDeck')
export const unpublishDeckAction = createAction<{
  deckId: DeckId
  deckRevisionId: DeckRevisionId
  onComplete: OnError
}>('decks/unpublishDeck')
export const loadDeckRevisionAction = createAction<{ deckRevisionId: DeckRevisionId }>(
  'decks/loadDeckRevision',
)
export const reportDeckAction = createAction<{ deckId: DeckId; reportMessage: string; onComplete: OnError }>(
  'decks/reportDeck',
)

export const loadDeckRevisionSucceededAction = createAction<{ deckRevision: DeckRevision }>(
  'decks/loadDeckRevisionSucceeded',
)
export const reportDeckSucceededAction = createAction('decks/reportDeckSucceeded')
export const reportDeckFailedAction = createAction('decks/reportDeckFailed')
export const publishDeckSucceededAction = createAction('decks/publishDeckSucceeded')
export const publishDeckFailedAction = createAction('decks/publishDeckFailed')
export const unpublishDeckSucceededAction = createAction('decks/unpublishDeckSucceeded')
export const unpublishDeckFailedAction = createAction('decks/unpublishDeckFailed')
export const loadDeckRevisionFailedAction = createAction('decks/loadDeckRevisionFailed')
