import { Toast } from '@core/Components/Common/Toast/Toast'
import { Alert } from '@core/DesignSystem/Alert/Alert'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { DeckId } from '@core/Models/Deck'
import type { NoteId } from '@core/Models/Note'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { useAppDispatch } from '../../Utils/useAppDispatch'
import { freezeNotesAction, unfreezeNotesAction } from '../NotesActions'

export type FreezeUnfreezePlacement = 'deck_view' | 'card_preview'

/** `isFrozen` is how the notes are now: the operation turns it round. */
export function useFreezeUnfreezeNotes(
  noteIds: readonly NoteId[],
  numberOfCards: number,
  deckId: DeckId,
  isFrozen: boolean,
  onSuccess?: () => void,
  placement: FreezeUnfreezePlacement = 'deck_view',
  isSelectAll?: boolean,
) {
  const dispatch = useAppDispatch()

  const onComplete = (error?: Error) => {
    if (error) return Alert.showError(error)
    onSuccess?.()
    const titleKey = isFrozen ? 'FreezeToast_card_unfrozen_label' : 'FreezeToast_card_frozen_label'
    Toast.show?.({ icon: '👌', title: CoreI18n.t(titleKey, { numberOfCards }) })
    AppAnalytics.getInstance().logEvent('note_action_freeze', {
      cards: numberOfCards,
      notes: noteIds.length,
      placement,
    })
  }
  const createAction = isFrozen ? unfreezeNotesAction : freezeNotesAction
  return {
    freezeUnfreezeNotes: () => {
      dispatch(createAction({ ids: [...noteIds], deckId, isSelectAll, onComplete }))
    },
  }
}
