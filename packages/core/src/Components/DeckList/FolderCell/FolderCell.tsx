import { AddIcon, DeleteIcon, SettingsIcon } from '@core/DesignSystem/Icons/Glyphs'
import { useStyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { FolderId } from '@core/Models/Deck'
import type { Folder } from '@core/Models/Folder'
import { memo, useMemo } from 'react'
import { BaseHomeCell, type HomeCellMoves } from '../BaseHomeCell/BaseHomeCell'
import type { HomeCellAction, Position } from '../BaseHomeCell/HomeCellAction'
import { FolderIconComponent } from './FolderIconComponent'

type FolderActions = {
  onSettingsPress: (folder: Folder) => void
  onCreateDeckPress: (folderId: FolderId, position?: Position) => void
  onDeletePress: (folderId: FolderId) => void
}

function useFolderActionButtons(folder: Folder, actions: FolderActions): HomeCellAction[] {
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

type Props = HomeCellMoves &
  FolderActions & {
    folder: Folder
    onPress: (folder: Folder) => void
    onLongPress?: () => void
  }

export const FolderCell = memo(function FolderCell({ folder, onPress, ...props }: Props) {
  const { isPhone } = useStyleContext()
  const actionButtons = useFolderActionButtons(folder, props)
  return (
    <BaseHomeCell
      {...props}
      title={folder.name}
      actionButtons={actionButtons}
      withSeparator
      onPress={() => onPress(folder)}
      leftView={<FolderIconComponent folder={folder} size={isPhone ? 'small' : 'default'} />}
    />
  )
})
