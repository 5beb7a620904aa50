import { TouchableOpacity } from '@core/DesignSystem/Buttons/TouchableOpacity/TouchableOpacity'
import { useBoolean } from '@core/DesignSystem/Hooks/useBoolean'
import type { ShortcutType } from '@core/DesignSystem/KeyboardShortcuts/ShortcutType'
import { ShortcutTooltipWrapper } from '@core/DesignSystem/ShortcutTooltip/ShortcutTooltipWrapper'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import type { ReactNode } from 'react'
import { createStyles } from '../createStyles'

type Props = {
  /** Names the button for tests. */
  action: string
  /** What a screen reader says. */
  title?: string
  isActive?: boolean
  isDisabled?: boolean
  /** The button is as wide as its text. */
  withText?: boolean
  shortcutType?: ShortcutType
  onPress: () => void
  children: ReactNode
}

/** The frame of every button in the toolbar. */
export function ToolbarItemBase(props: Props) {
  const { action, title, isActive, isDisabled = false, withText, shortcutType, onPress, children } = props
  const styles = useStyles(createStyles)
  const [isHovered, showHover, hideHover] = useBoolean()

  const button = (
    <TouchableOpacity
      accessibilityLabel={`rich_text_input_toolbar_${action}_button`}
      aria-label={title}
      aria-selected={isActive}
      isDisabled={isDisabled}
      onPress={onPress}
      onHoverIn={showHover}
      onHoverOut={hideHover}
      hoveredOpacity={1}
      needsOffscreenAlphaCompositing
      style={[
        styles.item,
        withText ? styles.itemWithText : styles.itemWithIcon,
        isHovered && !isDisabled && styles.itemHovered,
        isActive && styles.itemActive,
        isDisabled && styles.itemDisabled,
      ]}
    >
      {children}
    </TouchableOpacity>
  )
  if (!shortcutType) return button
  // The shortcuts are only shown here: the editor page has the keyboard and handles them.
  return (
    <ShortcutTooltipWrapper shortcutType={shortcutType} title={title} anchorStyle={styles.itemWithIcon}>
      {button}
    </ShortcutTooltipWrapper>
  )
}
