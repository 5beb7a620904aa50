import { createSlice, isAnyOf } from '@reduxjs/toolkit'
import type { AppState } from '../AppState'
import { deckCardsChangedAction } from '../Decks/DeckEvents'
import { updateDeckSucceededAction } from '../Decks/DecksActions'

const slice = createSlice({
  name: 'learning',
  initialState: { changesCount: 0 },
  reducers: {},
  extraReducers: builder =>
    // Settings of a deck, such as the order of its cards, also decide what a session begins with.
    builder.addMatcher(isAnyOf(deckCardsChangedAction, updateDeckSucceededAction), state => {
      state.changesCount += 1
    }),
})

export const learningReducer = slice.reducer

/** Grows with every change of what decks have to study: cards that were loaded at another count are outdated. */
export const selectChangesCount = ({ learning }: AppState) => learning.changesCount
