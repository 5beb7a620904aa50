import type { ActionItem } from '@core/Components/Common/ActionsPopup/types'
import { EditIcon, FreezeIcon, MoveIcon } from '@core/DesignSystem/Icons/Glyphs'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { Deck } from '@core/Models/Deck'
import { useIsInternetConnected } from '@core/Services/Connectivity/useIsInternetConnected'
import { checkDeckPermission } from '@core/Store/Decks/Rules/checkDeckPermission'
import type { LearningCardData } from '@core/Store/Learning/learningSchemas'

type Options = {
  deck: Deck
  data: LearningCardData
  onEditPress: () => void
  onMovePress: () => void
  onFreezePress: () => void
}

/** The actions for the visible card. All of them need the service. */
export function useLearningActionsPopupItems(options: Options): ActionItem[] {
  const { deck, data, onEditPress, onMovePress, onFreezePress } = options
  const isOffline = !useIsInternetConnected() || data.isFromDevice
  return [
    {
      accessibilityLabel: 'learning_actions_popup_edit_button',
      icon: EditIcon,
      title: CoreI18n.t('Learning_Actions_Edit'),
      onPress: onEditPress,
      isDisabled: isOffline || !checkDeckPermission(deck, 'edit_card_note'),
    },
    {
      accessibilityLabel: 'learning_actions_popup_move_button',
      icon: MoveIcon,
      title: CoreI18n.t('Learning_Actions_Move'),
      onPress: onMovePress,
      isDisabled: isOffline || !checkDeckPermission(deck, 'move_card_note'),
    },
    {
      accessibilityLabel: 'learning_actions_popup_freeze_card',
      icon: FreezeIcon,
      title: CoreI18n.t('Learning_Actions_Freeze'),
      onPress: onFreezePress,
      isDisabled: isOffline,
    },
  ]
}
