import type { DeckId, FolderId } from '@core/Models/Deck'
import type { DecksState } from '../DecksState'
import { readArrangement, writeArrangement } from './Arrangement'
import { indexById } from './indexById'
import { filterOutChildren, flattenTrees } from './lightHierarchy'

/** Removes decks with their nested ones and all related data. */
function removeDecks(state: DecksState, deckIds: readonly DeckId[]): DecksState {
  const { trees, records } = readArrangement(state)
  const chosen = new Set(deckIds)
  const removed = flattenTrees([...trees.values()].flat()).filter(({ id }) => chosen.has(id))
  const removedIds = new Set([...deckIds, ...flattenTrees(removed).map(({ id }) => id)])

  const next = writeArrangement(state, {
    trees: new Map([...trees].map(([place, decks]) => [place, filterOutChildren(decks, removedIds)])),
    records: indexById([...records.values()].filter(({ id }) => !removedIds.has(id))),
  })
  return {
    ...next,
    expandedDeckIds: state.expandedDeckIds.filter(id => !removedIds.has(id)),
    // Stops following jobs of deleted decks, so that no toast announces them.
    pollingDeckStates: state.pollingDeckStates.filter(({ deckId }) => !removedIds.has(deckId)),
    archivedDecks: state.archivedDecks.filter(({ id }) => !removedIds.has(id)),
  }
}

export function updateStateByFilteringOutDeckWithId(
  state: DecksState,
  deckId: DeckId,
  isArchive = false,
): DecksState {
  const next = removeDecks(state, [deckId])
  return isArchive ? { ...next, numberOfArchivedDecks: next.numberOfArchivedDecks + 1 } : next
}

/** Removes a folder with its decks. */
export function removeFolder(state: DecksState, folderId: FolderId): DecksState {
  const { lightHierarchy, folders } = state
  const folder = lightHierarchy.folders.find(({ id }) => id === folderId)
  const deckIds = [...(folder?.decks ?? []), ...(folders[folderId]?.decks ?? [])].map(({ id }) => id)
  const next = removeDecks(state, deckIds)
  const { [folderId]: _removed, ...otherFolders } = next.folders
  return {
    ...next,
    folders: otherFolders,
    lightHierarchy: {
      ...next.lightHierarchy,
      folders: next.lightHierarchy.folders.filter(({ id }) => id !== folderId),
    },
  }
}
