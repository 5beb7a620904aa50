import type { DeckId, DecksData } from '@core/Models/Deck'
import { removeSharedDeckSucceededAction } from '@core/Store/DeckSharing/DeckSharingActions'
import { type ActionReducerMapBuilder, original } from '@reduxjs/toolkit'
import { createOrUpdateFolderSucceededAction } from '../../Folders/FoldersActions'
import { createFailedContentState, SUCCESS_CONTENT_STATE } from '../../Utils/ContentState'
import {
  applyOrderToLightHierarchy,
  getDeckAncestorsIds,
  putFolderInLightHierarchy,
  updateDeckPositionInLightHierarchy,
} from '../Arrangement/lightHierarchy'
import { mergeDecks } from '../Arrangement/mergeDecks'
import { rearrangeDecks, receiveLightHierarchy } from '../Arrangement/rearrangeDecks'
import { removeFolder, updateStateByFilteringOutDeckWithId } from '../Arrangement/removeDecks'
import { updateOfflineDeckProgressImpl } from '../Arrangement/updateOfflineDeckProgressImpl'
import { addDecksData, updateStateWithNewDecksData } from '../Arrangement/updateStateWithNewDecksData'
import {
  activateDeckSucceededAction,
  addDecksAction,
  archiveDeckSucceededAction,
  createDeckSucceededAction,
  deleteDeckSucceededAction,
  deleteFolderFromDecksStateAction,
  loadDeckSucceededAction,
  loadDecksAction,
  loadDecksFailedAction,
  loadDecksSucceededAction,
  loadLightHierarchySucceededAction,
  moveDeckInLightHierarchyAction,
  moveDeckSucceededAction,
  reorderDecksHierarchyAction,
  reorderLightHierarchyAction,
  setExpandedDeckIdsAction,
  updateAlgorithmPresetSucceededAction,
  updateCPDSucceededAction,
  updateDeckSucceededAction,
  updateOfflineDeckProgressAction,
} from '../DecksActions'
import type { DecksState } from '../DecksState'
import { byRule } from './byRule'

/** Unfolds the parents of a deck, so that it is visible. */
function revealDeck(state: DecksState, deckId: DeckId): DecksState {
  const ids = getDeckAncestorsIds(deckId, state.lightHierarchy)
  return { ...state, expandedDeckIds: [...new Set([...state.expandedDeckIds, ...ids])] }
}

const mergeSingleDecks = byRule<DecksData>((state, data) => updateStateWithNewDecksData(state, data, false))
const removeDeck = byRule<DeckId>((state, deckId) => updateStateByFilteringOutDeckWithId(state, deckId))

/** Reducers for the decks, their positions and their progress. */
export function addDeckTreeCases(builder: ActionReducerMapBuilder<DecksState>) {
  builder
    .addCase(loadDecksAction, (state, { payload }) => {
      if (!payload?.ids) state.contentState = { ...state.contentState, state: 'loading' }
    })
    .addCase(
      loadDecksSucceededAction,
      byRule((state, payload) => {
        const isFullReload = !payload?.ids
        const next = payload
          ? updateStateWithNewDecksData(state, payload.decksData, isFullReload, payload.folderId)
          : state
        return isFullReload ? { ...next, contentState: SUCCESS_CONTENT_STATE } : next
      }),
    )
    .addCase(loadDecksFailedAction, (state, { payload }) => {
      if (!payload.ids) state.contentState = createFailedContentState(payload.error)
    })
    .addCase(loadDeckSucceededAction, mergeSingleDecks)
    .addCase(updateDeckSucceededAction, mergeSingleDecks)
    .addCase(updateCPDSucceededAction, mergeSingleDecks)
    .addCase(updateAlgorithmPresetSucceededAction, mergeSingleDecks)
    .addCase(
      createDeckSucceededAction,
      byRule((state, { decksData }) => addDecksData(state, decksData)),
    )
    .addCase(addDecksAction, byRule(addDecksData))
    .addCase(
      activateDeckSucceededAction,
      byRule((state, data) => ({ ...addDecksData(state, data), contentState: SUCCESS_CONTENT_STATE })),
    )

    .addCase(deleteDeckSucceededAction, removeDeck)
    .addCase(removeSharedDeckSucceededAction, removeDeck)
    .addCase(
      archiveDeckSucceededAction,
      byRule((state, deckId) => updateStateByFilteringOutDeckWithId(state, deckId, true)),
    )
    .addCase(deleteFolderFromDecksStateAction, byRule(removeFolder))

    .addCase(
      moveDeckSucceededAction,
      byRule((state, { hierarchy, deckId }) =>
        mergeDecks(revealDeck(state, deckId), { decks: [], hierarchy }, { wholePlace: null }),
      ),
    )
    .addCase(
      moveDeckInLightHierarchyAction,
      byRule((state, { deckId, parentDeckId, folderId }) =>
        rearrangeDecks(revealDeck(state, deckId), lightHierarchy =>
          updateDeckPositionInLightHierarchy(lightHierarchy, deckId, parentDeckId, folderId),
        ),
      ),
    )
    .addCase(
      reorderDecksHierarchyAction,
      byRule((state, { hierarchy }) => {
        const deckIds = hierarchy.map(({ id }) => id)
        return rearrangeDecks(state, lightHierarchy => applyOrderToLightHierarchy(lightHierarchy, deckIds))
      }),
    )
    .addCase(
      reorderLightHierarchyAction,
      byRule((state, { orderedDeckIds, orderedFolderIds }) =>
        rearrangeDecks(state, lightHierarchy =>
          applyOrderToLightHierarchy(lightHierarchy, orderedDeckIds, orderedFolderIds),
        ),
      ),
    )
    .addCase(loadLightHierarchySucceededAction, byRule(receiveLightHierarchy))
    .addCase(
      createOrUpdateFolderSucceededAction,
      byRule((state, { folder }) =>
        rearrangeDecks(state, lightHierarchy => putFolderInLightHierarchy(lightHierarchy, folder)),
      ),
    )
    .addCase(setExpandedDeckIdsAction, (state, { payload: update }) => {
      state.expandedDeckIds = [...new Set(update(original(state)?.expandedDeckIds ?? []))]
    })
    .addCase(updateOfflineDeckProgressAction, byRule(updateOfflineDeckProgressImpl))
}
