import { checkIsConflict } from '@core/API/APIError'
import { Alert } from '@core/DesignSystem/Alert/Alert'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { FolderId } from '@core/Models/Deck'
import { useCallback } from 'react'
import { useStore } from 'react-redux'
import type { AppState } from '../../AppState'
import { selectLightHierarchy } from '../../Decks/DecksSelectors'
import { useAppDispatch } from '../../Utils/useAppDispatch'
import { deleteFolderAction } from '../FoldersActions'

/** Asks before it deletes a folder with its decks. Empty folders are deleted at once. */
export function useAskDeleteFolderConfirmation() {
  const store = useStore<AppState>()
  const dispatch = useAppDispatch()
  return useCallback(
    (folderId: FolderId, onSuccess?: () => void) => {
      const remove = (isWithDecks: boolean) => {
        const onComplete = (error?: Error) => {
          // Another device has added a deck to the folder meanwhile.
          if (checkIsConflict(error)) ask()
          else if (error) Alert.showError(error)
          else onSuccess?.()
        }
        dispatch(deleteFolderAction({ folderId, isWithDecks, onComplete }))
      }
      const ask = () =>
        Alert.confirmDestructive({
          title: CoreI18n.t('Folders_DeleteFolderConfirmation_title'),
          body: CoreI18n.t('Folders_DeleteFolderConfirmation_body'),
          submit: { title: CoreI18n.t('Common_Delete'), onPress: () => remove(true) },
        })
      const folder = selectLightHierarchy(store.getState()).folders.find(({ id }) => id === folderId)
      if (folder?.decks.length === 0) remove(false)
      else ask()
    },
    [store, dispatch],
  )
}
