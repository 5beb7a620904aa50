import { useStyleContext } from '@core/DesignSystem/Themes/StyleContext'
import type { Folder } from '@core/Models/Folder'
import { memo } from 'react'
import { BaseHomeCell, type HomeCellMoves } from '../BaseHomeCell/BaseHomeCell'
import { FolderIconComponent } from './FolderIconComponent'
import { type FolderActions, useFolderActionButtons } from './useFolderActionButtons'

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
