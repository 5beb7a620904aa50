import type { DeckId, FolderId } from '@core/Models/Deck'
import { prepareLayoutAnimation } from '@core/Platform/LayoutAnimation/prepareLayoutAnimation'
import type { AppState } from '@core/Store/AppState'
import { selectExpandedDeckIds } from '@core/Store/Decks/DecksSelectors'
import { useCallback } from 'react'
import { useStore } from 'react-redux'
import type { LightHierarchyRenderable } from './calculateLightHierarchyRenderable'
import { useStateWithHaptic } from './useStateWithHaptic'

/** The unfolded rows of a picker: at first those of the home list, which stays unchanged. */
export function useExpandedRows() {
  const store = useStore<AppState>()
  const [expandedDeckIds, setDeckIds] = useStateWithHaptic<readonly DeckId[]>(
    () => selectExpandedDeckIds(store.getState()),
    'light',
  )
  const [expandedFolderIds, setFolderIds] = useStateWithHaptic<readonly FolderId[]>([], 'light')

  const expandRow = useCallback(
    ({ folder, deck }: LightHierarchyRenderable) => {
      if (folder) setFolderIds(ids => [...ids, folder.id])
      else setDeckIds(ids => [...ids, deck.id])
      prepareLayoutAnimation()
    },
    [setDeckIds, setFolderIds],
  )
  const collapseRow = useCallback(
    ({ folder, deck }: LightHierarchyRenderable) => {
      if (folder) setFolderIds(ids => ids.filter(id => id !== folder.id))
      else setDeckIds(ids => ids.filter(id => id !== deck.id))
      prepareLayoutAnimation()
    },
    [setDeckIds, setFolderIds],
  )
  return { expandedDeckIds, expandedFolderIds, expandRow, collapseRow }
}
