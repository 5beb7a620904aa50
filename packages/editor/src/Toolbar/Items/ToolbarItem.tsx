import { ShortcutType } from '@core/DesignSystem/KeyboardShortcuts/ShortcutType'
import { useTheme } from '@core/DesignSystem/Themes/useTheme'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { ToolbarState } from '../../Messages/ToolbarState'
import { ToolbarAction } from '../ToolbarAction'
import { getHighlightIconProps, type ToolbarItemState } from '../Tools/getToolbarItemProps'
import { TOOLS } from '../Tools/tools'
import { ToolbarItemBase } from './ToolbarItemBase'

/** Smaller than the other icons, as a coloured box is drawn around it. */
const HIGHLIGHT_ICON_SIZE = 18

type Props = ToolbarItemState & { action: string; state?: ToolbarState }

export function ToolbarItem({ action, state, ...props }: Props) {
  const { colors } = useTheme()
  const tool = TOOLS.get(action)
  if (!tool) return null

  const { Icon, title, shortcutType = ShortcutType.Toolbar } = tool
  const isHighlight = action === ToolbarAction.highlight
  const iconProps = isHighlight
    ? { ...getHighlightIconProps(state, colors), size: HIGHLIGHT_ICON_SIZE }
    : { color: props.isActive ? colors.system.primary : undefined }
  return (
    <ToolbarItemBase {...props} action={action} title={CoreI18n.t(title)} shortcutType={shortcutType}>
      <Icon {...iconProps} />
    </ToolbarItemBase>
  )
}
