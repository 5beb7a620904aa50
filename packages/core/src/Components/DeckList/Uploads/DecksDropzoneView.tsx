import { DropzoneView } from '@core/Components/Common/DropzoneView/DropzoneView'
import { DropzoneFormat, validateDropzoneDecks } from '@core/Components/Common/DropzoneView/dropzoneRules'
import { Alert } from '@core/DesignSystem/Alert/Alert'
import type { FolderId } from '@core/Models/Deck'
import type { DropTargetProps } from '@core/Platform/DropTarget/types'
import { uploadDeckAction } from '@core/Store/Import/ImportActions'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'
import { type ReactNode, useCallback } from 'react'

type Upload = { folderId?: FolderId; location?: string; onStart?: () => void }

/** Uploads a deck file that was dropped. */
export function useHandleDeckDrop({ folderId, location = 'dropzone', onStart }: Upload) {
  const dispatch = useAppDispatch()
  return useCallback<DropTargetProps['onDrop']>(
    (files, rejections) => {
      const error = validateDropzoneDecks(files, rejections)
      if (error) return Alert.showError(error)
      const [file] = files
      if (!file) return
      dispatch(uploadDeckAction({ file, folderId, location }))
      onStart?.()
    },
    [dispatch, folderId, location, onStart],
  )
}

/** A list of decks that accepts dropped deck files. */
export function DecksDropzoneView({ folderId, children }: { folderId?: FolderId; children: ReactNode }) {
  return (
    <DropzoneView
      uploadingFormat={DropzoneFormat.deck}
      onDrop={useHandleDeckDrop({ folderId })}
      style={{ flex: 1 }}
    >
      {children}
    </DropzoneView>
  )
}
