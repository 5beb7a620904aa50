import { createPath } from '@core/API/createPath'
import { fetchInternalAuthorized } from '@core/API/fetchInternal'
import { withBody } from '@core/API/withBody'
import type { DeckId, FolderId } from '@core/Models/Deck'
import { FolderSchema } from '@core/Models/Folder'
import type { FolderColor } from '@core/Models/Hierarchy'
import { array } from 'superstruct'

const putFolder = (folderId: FolderId, body: unknown) => ({
  path: `folders/${folderId}`,
  requestInit: withBody('PUT', body),
  shouldShowAlertIfFailed: true,
})

export const FoldersAPI = {
  /** Without an id it creates a folder. */
  createOrUpdateFolder: (
    name: string,
    color: FolderColor,
    emojiUtf16: string | null | undefined,
    folderId?: FolderId,
  ) => {
    const folder = { name, color, emoji_utf_16: emojiUtf16 || null }
    if (folderId !== undefined) {
      return fetchInternalAuthorized({ ...putFolder(folderId, folder), schema: FolderSchema })
    }
    return fetchInternalAuthorized({
      path: 'folders',
      requestInit: withBody('POST', folder),
      schema: FolderSchema,
      shouldShowAlertIfFailed: true,
    })
  },

  getFolders: () =>
    fetchInternalAuthorized({
      path: 'folders',
      requestInit: { method: 'GET' },
      schema: array(FolderSchema),
    }),

  getFolder: (folderId: FolderId) =>
    fetchInternalAuthorized({
      path: `folders/${folderId}`,
      requestInit: { method: 'GET' },
      schema: FolderSchema,
    }),

  /** Without `isWithDecks` the service refuses to delete a folder that contains decks. */
  deleteFolder: (folderId: FolderId, isWithDecks = false) =>
    fetchInternalAuthorized({
      path: createPath(`folders/${folderId}`, { with_decks: isWithDecks || undefined }),
      requestInit: { method: 'DELETE' },
      shouldShowAlertIfFailed: true,
    }),

  assignDecksToFolder: (folderId: FolderId, deckIds: DeckId[]) =>
    fetchInternalAuthorized(putFolder(folderId, { assign_deck_ids: deckIds })),

  reorderFolders: (folderIds: FolderId[]) =>
    fetchInternalAuthorized({
      path: createPath('folders/reorder', { folder_ids: folderIds }),
      requestInit: { method: 'POST' },
      shouldShowAlertIfFailed: true,
    }),
}
