import { Alert } from '@core/DesignSystem/Alert/Alert'
import type { FolderId } from '@core/Models/Deck'
import type { Folder } from '@core/Models/Folder'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { useState } from 'react'
import { useAppDispatch } from '../../Utils/useAppDispatch'
import { createOrUpdateFolderAction } from '../FoldersActions'

/** Without an id it makes a new folder. */
type FolderChange = Omit<Folder, 'id'> & { folderId?: FolderId; onSuccess: (folder: Folder) => void }

export function useCreateOrUpdateFolder() {
  const dispatch = useAppDispatch()
  const [isCreatingFolder, setIsCreatingFolder] = useState(false)

  const createOrUpdateFolder = ({ onSuccess, ...folder }: FolderChange) => {
    setIsCreatingFolder(true)
    const onComplete: Parameters<typeof createOrUpdateFolderAction>[0]['onComplete'] = ({ data, error }) => {
      setIsCreatingFolder(false)
      if (!data) return Alert.showError(error)
      if (folder.folderId === undefined) {
        const { color, emojiUtf16: emoji } = folder
        AppAnalytics.getInstance().logEvent('folder_added', { color, ...(emoji && { emoji }) })
      }
      onSuccess(data)
    }
    dispatch(createOrUpdateFolderAction({ ...folder, onComplete }))
  }
  return { createOrUpdateFolder, isCreatingFolder }
}
