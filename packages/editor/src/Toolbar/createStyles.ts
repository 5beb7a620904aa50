import { DISABLED_OPACITY } from '@core/DesignSystem/Buttons/constants'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { KEPT_COLOR } from '@core/DesignSystem/Tokens/outlines'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { IS_WEB, IS_WEB_DESKTOP } from '@core/Platform/Flags'
import { StyleSheet } from 'react-native'
import { TOOLBAR_HEIGHT, TOOLBAR_ICON_SIZE, TOOLBAR_INTER_ITEM_SPACING } from './constants'

const BORDER_WIDTH = 1

export const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      height: TOOLBAR_HEIGHT + BORDER_WIDTH,
      backgroundColor: colors.system.surface,
      ...(IS_WEB ? { overflow: 'hidden' } : { position: 'absolute', left: 0, right: 0, bottom: 0 }),
    },
    scrollView: { borderTopWidth: BORDER_WIDTH, borderColor: colors.elements.outline },
    strip: {
      flexGrow: 1,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: IS_WEB ? 'center' : 'flex-start',
      gap: TOOLBAR_INTER_ITEM_SPACING,
      padding: TOOLBAR_INTER_ITEM_SPACING,
      // The round corners of a dialog must not cut the first and the last button.
      ...(IS_WEB && { paddingHorizontal: Spacing.Three }),
    },
    separator: { width: 1, height: 19, backgroundColor: colors.elements.outline },
    item: {
      alignItems: 'center',
      justifyContent: 'center',
      height: TOOLBAR_ICON_SIZE,
      borderRadius: Radius.S,
    },
    // A mouse needs less width than a finger: in a narrow dialog, the buttons move closer together.
    itemWithIcon: IS_WEB_DESKTOP
      ? { flexGrow: 1, maxWidth: TOOLBAR_ICON_SIZE }
      : { width: TOOLBAR_ICON_SIZE },
    itemWithText: { paddingHorizontal: Spacing.Two },
    itemHovered: { backgroundColor: colors.system.onSurfaceHovered },
    itemActive: { backgroundColor: colors.system.backgroundPrimaryLight },
    itemDisabled: { opacity: DISABLED_OPACITY },
    itemText: { ...fonts.paragraph.medium, color: colors.text.primary },
    itemTextActive: { color: colors.system.primary },
    swatch: { ...KEPT_COLOR, width: 20, height: 20, borderRadius: Radius.XXS },
    round: { borderRadius: Radius.Full },
    frame: {
      position: 'absolute',
      width: 28,
      height: 28,
      borderWidth: 2,
      borderColor: colors.system.primary,
      borderRadius: Radius.XS,
    },
  })
