import type { DeckRevision, DeckRevisionId } from '@core/Models/PublicDeck'
import { createReducer } from '@reduxjs/toolkit'
import { loadDeckRevisionSucceededAction } from './DeckPublishingActions'

type DeckPublishingState = { deckRevisions: Record<DeckRevisionId, DeckRevision> }

export const deckPublishingReducer = createReducer<DeckPublishingState>({ deckRevisions: {} }, builder => {
  builder.addCase(loadDeckRevisionSucceededAction, ({ deckRevisions }, { payload: { deckRevision } }) => {
    deckRevisions[deckRevision.id] = deckRevision
  })
})
