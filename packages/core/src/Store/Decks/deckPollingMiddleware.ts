import type { Middleware } from '@reduxjs/toolkit'
import type { AppState } from '../AppState'
import { startDecksPollingAction } from './DecksActions'

/** Whoever starts a job on a deck only has to add it to the state: this makes sure that it is followed. */
export const deckPollingMiddleware: Middleware<object, Pick<AppState, 'decks'>> = store => next => action => {
  const result = next(action)
  const { pollingDeckStates, isPollingDecksStatus } = store.getState().decks
  if (pollingDeckStates.length && !isPollingDecksStatus) store.dispatch(startDecksPollingAction())
  return result
}
