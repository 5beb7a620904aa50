import type { FolderId } from '@core/Models/Deck'
import { useAppSelector } from '../../Utils/useAppSelector'
import { selectDeckHierarchyRenderables } from '../DecksSelectors'

/** The visible rows of a folder, or of the decks outside folders. */
export function useHierarchyRenderables(folderId?: FolderId) {
  const hierarchyRenderables = useAppSelector(state => selectDeckHierarchyRenderables(state, folderId))
  const hierarchyLength = hierarchyRenderables.length
  return { hierarchyRenderables, hierarchyLength, isHierarchyEmpty: hierarchyLength === 0 }
}
