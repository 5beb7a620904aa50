import { Alert } from '@core/DesignSystem/Alert/Alert'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { FolderId } from '@core/Models/Deck'
import { useCallback } from 'react'
import { useStore } from 'react-redux'
import type { AppState } from '../../AppState'
import { selectLightHierarchy } from '../../Decks/DecksSelectors'
import { useAppDispatch } from '../../Utils/useAppDispatch'
import { deleteFolderAction } from '../FoldersActions'

export function usePerformDeleteFolder() {
  const dispatch = useAppDispatch()
  return useCallback(
    (folderId: FolderId, onSuccess?: () => void) => {
      const onComplete = (error?: Error) => (error ? Alert.showError(error) : onSuccess?.())
      dispatch(deleteFolderAction({ folderId, onComplete }))
    },
    [dispatch],
  )
}

/** The decks go with their folder, so only one that is known to be empty is deleted without a question. */
export function useAskDeleteFolderConfirmation() {
  const store = useStore<AppState>()
  const deleteFolder = usePerformDeleteFolder()
  return useCallback(
    (folderId: FolderId, onSuccess?: () => void) => {
      const folder = selectLightHierarchy(store.getState()).folders.find(({ id }) => id === folderId)
      if (folder?.decks.length === 0) return deleteFolder(folderId, onSuccess)
      Alert.confirmDestructive({
        title: CoreI18n.t('Folders_DeleteFolderConfirmation_title'),
        body: CoreI18n.t('Folders_DeleteFolderConfirmation_body'),
        submit: { title: CoreI18n.t('Common_Delete'), onPress: () => deleteFolder(folderId, onSuccess) },
      })
    },
    [store, deleteFolder],
  )
}
