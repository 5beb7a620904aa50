import { useLatestCallback } from '@core/DesignSystem/Hooks/useLatestCallback'
import type { Folder } from '@core/Models/Folder'
import { useDecksReorder } from '@core/Store/Decks/hooks/useDecksReorder'
import { useHierarchyRef } from '@core/Store/Decks/hooks/useHierarchyRef'
import { useMoveDeck } from '@core/Store/Decks/hooks/useMoveDeck'
import { checkDeckPermission } from '@core/Store/Decks/Rules/checkDeckPermission'
import { useFoldersReorder } from '@core/Store/Folders/hooks/useFoldersReorder'
import { checkIsDeckProcessing } from '../DeckCell/checkIsDeckProcessing'
import { getHomeRowSection, type HomeRow } from './createHomeRows'

/** Handles dropped rows: folders and decks change places within their type, and a deck can go into a folder. */
export function useHomeRowMoves(folders: readonly Folder[]) {
  const hierarchyRef = useHierarchyRef()
  const { reorderDeck } = useDecksReorder()
  const { reorderFolder } = useFoldersReorder()
  const { moveDeck } = useMoveDeck()

  return {
    getSection: getHomeRowSection,
    onDragEnd: useLatestCallback((row: HomeRow, place: HomeRow) => {
      if (row.type === 'folder' && place.type === 'folder') {
        reorderFolder(folders.indexOf(row.folder), folders.indexOf(place.folder))
      }
      if (row.type !== 'deck' || place.type !== 'deck') return
      // Compared by id, because the saved order may contain a deck that is not loaded and has no row.
      const getIndex = ({ renderable }: typeof row) =>
        hierarchyRef.current.findIndex(({ id }) => id === renderable.deck.id)
      reorderDeck(getIndex(row), getIndex(place))
    }),
    checkCanDropInto: (row: HomeRow, target: HomeRow) =>
      row.type === 'deck' &&
      target.type === 'folder' &&
      !checkIsDeckProcessing(row.renderable.deck.state) &&
      checkDeckPermission(row.renderable.deck, 'move_deck'),
    onDropInto: useLatestCallback((row: HomeRow, target: HomeRow) => {
      if (row.type === 'deck' && target.type === 'folder') {
        moveDeck(row.renderable.deck, { folder: target.folder })
      }
    }),
  }
}
