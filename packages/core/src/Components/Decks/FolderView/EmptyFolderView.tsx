import { PlaceholderView } from '@core/Components/Common/PlaceholderView/PlaceholderView'
import { useStyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { Folder } from '@core/Models/Folder'
import { FolderDrawing } from './FolderDrawing'

export function EmptyFolderView({ folder, onAddDeckPress }: { folder: Folder; onAddDeckPress: () => void }) {
  const { isPhone } = useStyleContext()
  return (
    <PlaceholderView
      picture={<FolderDrawing folder={folder} />}
      text={CoreI18n.t('Folders_Placeholder_EmptyFolder')}
      button={{
        accessibilityLabel: 'button_add_deck',
        title: CoreI18n.t('Folders_AddDecks'),
        onPress: onAddDeckPress,
      }}
      buttonWidth={isPhone ? 180 : 260}
    />
  )
}
