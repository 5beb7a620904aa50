import { DEFAULT_ICON_SIZE } from '@core/DesignSystem/Icons/constants'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { Opacity } from '@core/DesignSystem/Tokens/Opacity'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { IS_WEB } from '@core/Platform/Flags'
import { StyleSheet } from 'react-native'

export const HOME_BASE_CELL_PADDING_HORIZONTAL = Spacing.Four
/** The width of the button that unfolds a deck, and of the drag handle. */
export const LEFT_BUTTON_WIDTH = 24
/** In browsers the menu button covers the end of the row. */
const MENU_WIDTH = Spacing.Eleven

/** The space between the right edge and a button before the menu, or before the arrow on phones and tablets. */
const RIGHT_BUTTON_OFFSET = IS_WEB ? MENU_WIDTH + Spacing.Six : Spacing.Thirteen

export const createStyles = ({ colors, fonts, isTablet, shadows }: StyleContext) =>
  StyleSheet.create({
    dragged: {
      borderRadius: Radius.M,
      backgroundColor: colors.system.surface,
      ...shadows.large,
    },
    dropTarget: {
      borderRadius: Radius.S,
      outlineStyle: 'solid',
      outlineWidth: 2,
      outlineOffset: -2,
      outlineColor: colors.system.primary,
      backgroundColor: colors.system.backgroundPrimaryLight,
    },
    row: { paddingHorizontal: isTablet ? Spacing.Two : Spacing.Zero },
    pressable: { borderRadius: Radius.S },
    content: { flexDirection: 'row', alignItems: 'center' },
    hovered: { backgroundColor: colors.system.onSurfaceHovered },
    main: {
      flex: 1,
      flexDirection: 'row',
      alignItems: 'center',
      paddingHorizontal: HOME_BASE_CELL_PADDING_HORIZONTAL,
      paddingVertical: Spacing.Two,
      ...(IS_WEB && { paddingRight: MENU_WIDTH + Spacing.Two }),
    },
    texts: { flex: 1, paddingVertical: Spacing.One },
    // Arabic and Hebrew names are cut at their own end, and still begin at the start of the row.
    title: { ...fonts.heading.h4, textAlign: 'left', color: colors.text.primary },
    disabledTitle: { color: colors.text.disabled },
    subtitle: { flexDirection: 'row', alignItems: 'center', minHeight: Spacing.Six },
    disabledSubtitle: { opacity: Opacity.Five },
    right: { flexDirection: 'row', alignItems: 'center', marginLeft: Spacing.Four },
    leftButton: {
      position: 'absolute',
      top: 0,
      bottom: 0,
      left: HOME_BASE_CELL_PADDING_HORIZONTAL + (isTablet ? Spacing.Two : Spacing.Zero),
      justifyContent: 'center',
    },
    rightButton: {
      position: 'absolute',
      top: 0,
      bottom: 0,
      right: RIGHT_BUTTON_OFFSET,
      justifyContent: 'center',
    },
    lastButton: { right: HOME_BASE_CELL_PADDING_HORIZONTAL },
    rightButtonSpace: { width: DEFAULT_ICON_SIZE + Spacing.Four },
    leftButtonSpace: { width: LEFT_BUTTON_WIDTH + Spacing.Two },
    menu: { position: 'absolute', top: 0, bottom: 0, right: Spacing.Two, justifyContent: 'center' },
    separator: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  })
