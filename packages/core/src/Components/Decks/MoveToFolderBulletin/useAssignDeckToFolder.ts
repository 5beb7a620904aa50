import { Toast } from '@core/Components/Common/Toast/Toast'
import { Alert } from '@core/DesignSystem/Alert/Alert'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { DeckId, FolderId } from '@core/Models/Deck'
import { assignDecksToFolderAction } from '@core/Store/Folders/FoldersActions'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'
import { useState } from 'react'

type Assignment = { folderId: FolderId; deckIds: DeckId[]; onSuccess: () => void }

export function useAssignDeckToFolder() {
  const dispatch = useAppDispatch()
  const [isAssigningDeck, setIsAssigningDeck] = useState(false)

  const assignDeckToFolder = ({ folderId, deckIds, onSuccess }: Assignment) => {
    setIsAssigningDeck(true)
    const onComplete = (error?: Error) => {
      setIsAssigningDeck(false)
      if (error) return Alert.showError(error)
      Toast.show?.({ title: CoreI18n.t('Decks_DeckMovedBadge_title') })
      onSuccess()
    }
    dispatch(assignDecksToFolderAction({ folderId, deckIds, onComplete }))
  }
  return { assignDeckToFolder, isAssigningDeck }
}
