import type { DeckId, FolderId } from '@core/Models/Deck'
import type { Folder } from '@core/Models/Folder'
import type { OnError, OnResult } from '@core/Store/Utils/Completion'
import { createAction } from '@reduxjs/toolkit'

type OnFolder = OnResult<Folder>

// Requests

export const loadFoldersAction = createAction('folders/loadFolders')
export const loadFolderAction = createAction<{ folderId: FolderId; onComplete?: OnFolder }>(
  'folders/loadFolder',
)
/** Without an id it creates a folder. */
export const createOrUpdateFolderAction = createAction<
  Omit<Folder, 'id'> & { folderId?: FolderId; onComplete: OnFolder }
>('folders/createOrUpdateFolder')
export const deleteFolderAction = createAction<{
  folderId: FolderId
  /** True if the user has confirmed that the decks are deleted too. */
  isWithDecks: boolean
  onComplete?: OnError
}>('folders/deleteFolder')
export const assignDecksToFolderAction = createAction<{
  folderId: FolderId
  deckIds: DeckId[]
  onComplete: OnError
}>('folders/assignDecksToFolder')
export const reorderFoldersAction = createAction<{
  fromIndex: number
  toIndex: number
  onComplete?: OnError
}>('folders/reorderFolders')

// Results

export const loadFoldersSucceededAction = createAction<{ folders: Folder[] }>('folders/loadFoldersSucceeded')
export const loadFoldersFailedAction = createAction<{ error: Error }>('folders/loadFoldersFailed')
export const loadFolderSucceededAction = createAction<{ folder: Folder }>('folders/loadFolderSucceeded')
export const loadFolderFailedAction = createAction('folders/loadFolderFailed')
export const createOrUpdateFolderSucceededAction = createAction<{ folder: Folder }>(
  'folders/createOrUpdateFolderSucceeded',
)
export const createOrUpdateFolderFailedAction = createAction('folders/CreateOrUpdateFolderFailed')
export const deleteFolderSucceededAction = createAction<FolderId>('folders/deleteFolderSucceeded')
export const reorderFoldersListAction = createAction<{ folders: Folder[] }>('folders/reorderFoldersList')
