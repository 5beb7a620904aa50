import type { FolderId } from '@core/Models/Deck'
import type { Folder } from '@core/Models/Folder'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { useRequest } from '../../Utils/useRequest'
import { createOrUpdateFolderAction } from '../FoldersActions'

/** Without an id it creates a folder. */
type FolderChange = Omit<Folder, 'id'> & { folderId?: FolderId; onSuccess: (folder: Folder) => void }

export function useCreateOrUpdateFolder() {
  const [sendFolder, isCreatingFolder] = useRequest(createOrUpdateFolderAction)

  const createOrUpdateFolder = ({ onSuccess, ...change }: FolderChange) =>
    sendFolder(change, {
      onSuccess(folder) {
        if (change.folderId === undefined) {
          const { color, emojiUtf16: emoji } = change
          AppAnalytics.getInstance().logEvent('folder_added', { color, ...(emoji && { emoji }) })
        }
        onSuccess(folder)
      },
    })
  return { createOrUpdateFolder, isCreatingFolder }
}
