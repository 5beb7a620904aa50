import type { FolderId } from '@core/Models/Deck'
import { useCallback, useEffect, useState } from 'react'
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

  const [loadError, setLoadError] = useState<Error>()
  const loadFolder = useCallback(() => {
    dispatch(loadFolderAction({ folderId, onComplete: ({ error }) => setLoadError(error) }))
  }, [dispatch, folderId])
  const [seenId, setSeenId] = useState<FolderId>()
  if (folder && seenId !== folderId) setSeenId(folderId)
  const wasSeen = seenId === folderId
  useEffect(() => {
    if (!wasSeen) loadFolder()
  }, [wasSeen, loadFolder])

  return {
    folder,
    /** Here or on another device, while its screen is open. */
    isDeleted: wasSeen && !folder,
    /** Why there is no record. */
    loadError: folder ? undefined : loadError,
    loadFolder,
    loadFolderDecks: useCallback(() => loadDecks(), [loadDecks]),
  }
}
