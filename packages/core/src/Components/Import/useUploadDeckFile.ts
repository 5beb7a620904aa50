import { SUPPORTED_DECK_EXTENSIONS } from '@core/Components/Common/DropzoneView/dropzoneRules'
import { Alert } from '@core/DesignSystem/Alert/Alert'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { FolderId } from '@core/Models/Deck'
import { DocumentPicker } from '@core/Platform/DocumentPicker'
import { uploadDeckAction } from '@core/Store/Import/ImportActions'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'
import { useCallback, useRef } from 'react'

/** Checks the file extension in any letter case. */
export const checkIsDeckFileSupported = (path: string) =>
  SUPPORTED_DECK_EXTENSIONS.includes(`.${path.split('.').pop()?.toLowerCase()}`)

type Upload = { folderId?: FolderId; location: string; onStart?: () => void }

/** Lets the user choose a deck file and uploads it. Its row in the list shows the progress. */
export function useUploadDeckFile() {
  const dispatch = useAppDispatch()
  const isRunning = useRef(false)
  return useCallback(
    async ({ folderId, location, onStart }: Upload) => {
      // Phones reject a second picker while the first is open.
      if (isRunning.current) return
      isRunning.current = true
      try {
        const file = await DocumentPicker.pickSingleDeck()
        if (!file) return
        if (!checkIsDeckFileSupported(file.name)) {
          Alert.show({ title: CoreI18n.t('CreationBulletin_Deck_Upload_WrongFile') })
          return
        }
        dispatch(uploadDeckAction({ file, folderId, location }))
        onStart?.()
      } catch (error) {
        Alert.showError(error)
      } finally {
        isRunning.current = false
      }
    },
    [dispatch],
  )
}
