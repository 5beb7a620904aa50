import type { FolderId } from '@core/Models/Deck'
import { useCallback, useEffect, useState } from 'react'
import { useLoadDecks } from '../../Decks/hooks/useLoadDecks'
import { useAppDispatch } from '../../Utils/useAppDispatch'
import { useAppSelector } from '../../Utils/useAppSelector'
import { loadFolderAction } from '../FoldersActions'
import { selectFolder } from '../FoldersSelectors'

/** A folder's record. Loads it if it is missing in the store. */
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
    /** True if the folder was deleted while its screen is open, here or on another device. */
    isDeleted: wasSeen && !folder,
    /** The error if the record failed to load. */
    loadError: folder ? undefined : loadError,
    loadFolder,
    loadFolderDecks: useCallback(() => loadDecks(), [loadDecks]),
  }
}
