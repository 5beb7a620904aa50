import type { ComponentType } from 'react'
import { useTheme } from '../Themes/useTheme'
import { getFolderColor } from './getFolderColor'
import type { IconComponent, IconProps } from './makeIcon'

type FolderIconProps = IconProps & {
  /** The name of the folder's colour. Takes precedence over `color`. */
  folderColor?: string | null
}

function ColoredIcon({ Icon, folderColor, ...props }: FolderIconProps & { Icon: IconComponent }) {
  const { colors } = useTheme()
  if (!folderColor) return <Icon {...props} />
  return <Icon {...props} color={getFolderColor(folderColor, colors, 'primary')} />
}

export function makeFolderIcon(Icon: IconComponent): ComponentType<FolderIconProps> {
  return props => <ColoredIcon {...props} Icon={Icon} />
}
