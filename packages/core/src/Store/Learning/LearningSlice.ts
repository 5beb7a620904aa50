import { createSlice, isAnyOf } from '@reduxjs/toolkit'
import type { AppState } from '../AppState'
import { deckCardsChangedAction } from '../Decks/DeckEvents'
import { updateDeckSucceededAction } from '../Decks/DecksActions'

const slice = createSlice({
  name: 'learning',
  initialState: { changesCount: 0 },
  reducers: {},
  extraReducers: builder =>
    // A deck's settings, such as the order of its cards, also change the first card.
    builder.addMatcher(isAnyOf(deckCardsChangedAction, updateDeckSucceededAction), state => {
      state.changesCount += 1
    }),
})

export const learningReducer = slice.reducer

/** Increases whenever a deck's cards to study change. Cards that were loaded at a lower count are outdated. */
export const selectChangesCount = ({ learning }: AppState) => learning.changesCount
