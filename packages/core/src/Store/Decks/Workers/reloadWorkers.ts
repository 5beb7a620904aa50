import { checkIsRefusal } from '@core/API/APIError'
import type { DeckId } from '@core/Models/Deck'
import type { UnknownAction } from '@reduxjs/toolkit'
import { put, select } from 'typed-redux-saga'
import { loadFoldersAction } from '../../Folders/FoldersActions'
import { findLightDeck, flattenTrees, getParentDeckIds } from '../Arrangement/lightHierarchy'
import { decksRemovedAction } from '../DeckEvents'
import { loadDecksAction, loadLightHierarchyAction } from '../DecksActions'
import { selectAllDecks, selectLightHierarchy } from '../DecksSelectors'

export function* selectParentIds(deckId: DeckId | undefined) {
  return deckId === undefined ? [] : getParentDeckIds(deckId, yield* select(selectLightHierarchy))
}

/** The deck and all that is nested in it. */
export function* selectTreeIds(deckId: DeckId) {
  const deck = findLightDeck(yield* select(selectLightHierarchy), deckId)
  return deck ? flattenTrees([deck]).map(({ id }) => id) : [deckId]
}

/** Whatever the action takes out of the store, nested decks and those of a folder included, is told to others. */
export function* removeDecksFromStore(removal: UnknownAction) {
  const before = yield* select(selectAllDecks)
  yield* put(removal)
  const leftIds = new Set((yield* select(selectAllDecks)).map(({ id }) => id))
  const decks = before.filter(({ id }) => !leftIds.has(id))
  if (decks.length) yield* put(decksRemovedAction({ decks }))
}

/** The counters of a deck include those of the decks nested in it. */
export function* reloadDecks(deckIds: readonly DeckId[]) {
  const ids = [...new Set(deckIds)]
  if (ids.length) yield* put(loadDecksAction({ ids }))
}

/**
 * The service refuses what no longer fits its decks and folders: most often another device, or another person, has
 * changed them. What the user sees then has to follow.
 */
export function* followRefusal(error: Error | undefined) {
  if (checkIsRefusal(error) && error.status !== 401) {
    yield* put(loadLightHierarchyAction())
    yield* put(loadFoldersAction())
  }
}
