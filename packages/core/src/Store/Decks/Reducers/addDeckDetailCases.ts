import { updateAlgorithmSettingsSucceededAction } from '@core/Store/Algorithm/AlgorithmActions'
import type { ActionReducerMapBuilder } from '@reduxjs/toolkit'
import { changeDeck } from '../Arrangement/deckRecords'
import { changeLightDeck } from '../Arrangement/lightHierarchy'
import { checkIsSpacedRepetition } from '../Arrangement/updateOfflineDeckProgressImpl'
import {
  getArchivedDecksSucceededAction,
  incrementDeckFinishedCountAction,
  restoreArchivedDeckSucceededAction,
  updateOfflineDeckNextAppearsAtAction,
} from '../DecksActions'
import type { DecksState } from '../DecksState'
import { byRule } from './byRule'

/** Reducers for single decks and for data that only some screens load. */
export function addDeckDetailCases(builder: ActionReducerMapBuilder<DecksState>) {
  builder
    .addCase(getArchivedDecksSucceededAction, (state, { payload }) => {
      state.archivedDecks = payload
    })
    .addCase(restoreArchivedDeckSucceededAction, (state, { payload: deckId }) => {
      state.archivedDecks = state.archivedDecks.filter(({ id }) => id !== deckId)
      state.numberOfArchivedDecks -= 1
    })

    .addCase(
      updateAlgorithmSettingsSucceededAction,
      byRule((state, payload) => {
        const { algorithmPreset } = payload.algorithmSettings
        const next = changeDeck(state, payload.deckId, deck => ({ ...deck, algorithmPreset }))
        return {
          ...next,
          lightHierarchy: changeLightDeck(state.lightHierarchy, payload.deckId, { algorithmPreset }),
        }
      }),
    )

    .addCase(
      updateOfflineDeckNextAppearsAtAction,
      byRule((state, { deckId, nextCardAppearsAt }) =>
        changeDeck(state, deckId, deck =>
          checkIsSpacedRepetition(deck) ? { ...deck, nextCardAppearsAt } : deck,
        ),
      ),
    )
    .addCase(
      incrementDeckFinishedCountAction,
      byRule((state, { deckId }) =>
        changeDeck(state, deckId, deck => ({ ...deck, finishedCount: (deck.finishedCount ?? 0) + 1 })),
      ),
    )
}
