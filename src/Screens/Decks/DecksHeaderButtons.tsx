import { NavigationBarButtonsGroup } from '@core/Components/Common/NavigationBar/NavigationBarButtonsGroup'
import { NavigationBarTouchableIcon } from '@core/Components/Common/NavigationBar/NavigationBarTouchableIcon'
import { DoneIcon } from '@core/DesignSystem/Icons/ControlGlyphs'
import { AddFolderIcon, ArchiveIcon, EditIcon } from '@core/DesignSystem/Icons/Glyphs'
import { ShortcutType } from '@core/DesignSystem/KeyboardShortcuts/ShortcutType'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { selectNumberOfArchivedDecks } from '@core/Store/Decks/DecksSelectors'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'

type Props = {
  isReordering: boolean
  isReorderAvailable: boolean
  onArchivePress: () => void
  onCreateFolderPress: () => void
  onReorderPress: () => void
}

export function DecksHeaderButtons(props: Props) {
  const hasArchivedDecks = useAppSelector(selectNumberOfArchivedDecks) > 0
  return (
    <NavigationBarButtonsGroup>
      {hasArchivedDecks && (
        <NavigationBarTouchableIcon
          accessibilityLabel="decks_screen_archive_decks_list"
          spokenName={CoreI18n.t('DecksArchive_title')}
          icon={ArchiveIcon}
          onPress={props.onArchivePress}
        />
      )}
      {!props.isReordering && (
        <NavigationBarTouchableIcon
          accessibilityLabel="decks_screen_create_folder"
          spokenName={CoreI18n.t('CreateNewBulletin_CreateFolder_Title')}
          icon={AddFolderIcon}
          onPress={props.onCreateFolderPress}
        />
      )}
      <NavigationBarTouchableIcon
        // A single button for both states, so that it keeps the keyboard's focus.
        {...(props.isReordering
          ? {
              accessibilityLabel: 'decks_screen_finish_editing_decks_list',
              spokenName: CoreI18n.t('Common_Close'),
              shortcutType: ShortcutType.Close,
              icon: DoneIcon,
              colorToken: 'system.primary',
            }
          : {
              accessibilityLabel: 'decks_screen_edit_decks_list',
              spokenName: CoreI18n.t('Common_Edit'),
              icon: EditIcon,
              isDisabled: !props.isReorderAvailable,
            })}
        onPress={props.onReorderPress}
      />
    </NavigationBarButtonsGroup>
  )
}
