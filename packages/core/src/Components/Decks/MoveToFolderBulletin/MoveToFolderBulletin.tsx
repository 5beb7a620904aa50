import { FullScreenBulletin } from '@core/Components/Common/FullScreenBulletin/FullScreenBulletin'
import { makePresentable } from '@core/DesignSystem/Modal/makePresentable'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { FolderId } from '@core/Models/Deck'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { MoveToFolderView } from './MoveToFolderView'
import { useAssignDeckToFolder } from './useAssignDeckToFolder'

type Props = { isVisible: boolean; onClose: () => void; data?: FolderId; onMoveDecksSuccess?: () => void }

/** Moves decks that are in no folder into the given one. */
export const MoveToFolderBulletin = makePresentable(function MoveToFolderBulletin(props: Props) {
  const { isVisible, onClose, data: folderId, onMoveDecksSuccess } = props
  const { assignDeckToFolder, isAssigningDeck } = useAssignDeckToFolder()

  return (
    <FullScreenBulletin
      isVisible={isVisible}
      onClose={onClose}
      title={CoreI18n.t('MoveToFolderBulletin_title')}
    >
      <MoveToFolderView
        isLoading={isAssigningDeck}
        onSubmit={deckIds => {
          if (folderId === undefined) return
          const onSuccess = () => {
            AppAnalytics.getInstance().logEvent('decks_added_to_folder', { count: deckIds.length })
            onMoveDecksSuccess?.()
            onClose()
          }
          assignDeckToFolder({ folderId, deckIds, onSuccess })
        }}
      />
    </FullScreenBulletin>
  )
})
