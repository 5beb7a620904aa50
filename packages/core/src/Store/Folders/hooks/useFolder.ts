import type { FolderId } from '@core/Models/Deck'
import { useCallback, useEffect } from 'react'
import { useLoadDecks } from '../../Decks/hooks/useLoadDecks'
import { useAppDispatch } from '../../Utils/useAppDispatch'
import { useAppSelector } from '../../Utils/useAppSelector'
import { loadFolderAction } from '../FoldersActions'
import { selectFolder } from '../FoldersSelectors'

/** A folder's record, which is loaded when the store lacks it. */
export function useFolder(folderId: FolderId) {
  const dispatch = useAppDispatch()
  const folder = useAppSelector(selectFolder(folderId))
  const { loadDecks } = useLoadDecks(folderId)

  const loadFolder = useCallback(() => {
    dispatch(loadFolderAction({ folderId }))
  }, [dispatch, folderId])
  const isMissing = folder === undefined
  useEffect(() => {
    if (isMissing) loadFolder()
  }, [isMissing, loadFolder])

  return { folder, loadFolder, loadFolderDecks: useCallback(() => loadDecks(), [loadDecks]) }
}
