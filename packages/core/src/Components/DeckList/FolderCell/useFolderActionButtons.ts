import { AddIcon, DeleteIcon, SettingsIcon } from '@core/DesignSystem/Icons/Glyphs'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { FolderId } from '@core/Models/Deck'
import type { Folder } from '@core/Models/Folder'
import { useMemo } from 'react'
import type { HomeCellAction, Position } from '../BaseHomeCell/HomeCellAction'

export type FolderActions = {
  onSettingsPress: (folder: Folder) => void
  onCreateDeckPress: (folderId: FolderId, position?: Position) => void
  onDeletePress: (folderId: FolderId) => void
}

export function useFolderActionButtons(folder: Folder, actions: FolderActions): HomeCellAction[] {
  const { onSettingsPress, onCreateDeckPress, onDeletePress } = actions
  return useMemo(
    (): HomeCellAction[] => [
      { title: CoreI18n.t('Common_Settings'), icon: SettingsIcon, onPress: () => onSettingsPress(folder) },
      {
        title: CoreI18n.t('Folders_AddDecks'),
        icon: AddIcon,
        onPress: position => onCreateDeckPress(folder.id, position),
      },
      {
        title: CoreI18n.t('Common_Delete'),
        icon: DeleteIcon,
        type: 'destructive',
        onPress: () => onDeletePress(folder.id),
      },
    ],
    [folder, onSettingsPress, onCreateDeckPress, onDeletePress],
  )
}
