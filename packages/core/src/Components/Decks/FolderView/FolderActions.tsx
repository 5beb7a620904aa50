import { ActionsPopup } from '@core/Components/Common/ActionsPopup/ActionsPopup'
import { AddIcon, DeleteIcon, SettingsIcon } from '@core/DesignSystem/Icons/Glyphs'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { RefObject } from 'react'
import type { View } from 'react-native'

type Props = {
  isVisible: boolean
  anchorRef?: RefObject<View | null>
  onSettingsPress: () => void
  onCreateDeckPress: () => void
  onDeletePress: () => void
  onClose: () => void
}

export function FolderActions(props: Props) {
  return (
    <ActionsPopup
      isVisible={props.isVisible}
      onClose={props.onClose}
      popoverAnchorRef={props.anchorRef}
      popoverHorizontalAlignment="left"
      items={[
        {
          accessibilityLabel: 'folder_actions_settings_button',
          icon: SettingsIcon,
          title: CoreI18n.t('Common_Settings'),
          onPress: props.onSettingsPress,
        },
        {
          accessibilityLabel: 'folder_actions_create_deck_button',
          icon: AddIcon,
          title: CoreI18n.t('Folders_AddDecks'),
          onPress: props.onCreateDeckPress,
        },
        {
          accessibilityLabel: 'folder_actions_delete_button',
          icon: DeleteIcon,
          title: CoreI18n.t('Common_Delete'),
          type: 'destructive',
          onPress: props.onDeletePress,
        },
      ]}
    />
  )
}
