import type { ComponentProps } from 'react'
import { useStyles } from '../Themes/useStyles'
import { useTheme } from '../Themes/useTheme'
import { Spacing } from '../Tokens/Spacing'
import { Tooltip, type TooltipProps } from '../Tooltip/Tooltip'
import { createStyles } from './createStyles'
import { ShortcutTooltipContent } from './ShortcutTooltipContent'

type Props = Omit<TooltipProps, 'content'> & ComponentProps<typeof ShortcutTooltipContent>

/** Shows the shortcut of the wrapped control. */
export function ShortcutTooltip({ shortcutType, title, style, ...props }: Props) {
  const styles = useStyles(createStyles)
  const { elements } = useTheme().colors
  return (
    <Tooltip
      isOnBlurDisabled
      backgroundColor={elements.shortcutTooltipBg}
      hasArrow={false}
      offset={Spacing.One}
      {...props}
      style={[styles.bubble, style]}
      content={<ShortcutTooltipContent shortcutType={shortcutType} title={title} />}
    />
  )
}
