import type { Middleware } from '@reduxjs/toolkit'
import type { AppState } from '../AppState'
import { startDecksPollingAction } from './DecksActions'

/** Starts polling whenever a job is added to the state. */
export const deckPollingMiddleware: Middleware<object, Pick<AppState, 'decks'>> = store => next => action => {
  const result = next(action)
  const { pollingDeckStates, isPollingDecksStatus } = store.getState().decks
  if (pollingDeckStates.length && !isPollingDecksStatus) store.dispatch(startDecksPollingAction())
  return result
}
