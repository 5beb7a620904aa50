import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import {
  CIRCLED_ADD_DECK_BUTTON_HEIGHT,
  TABLET_CONTAINER_MAX_WIDTH,
  WEB_MAX_CONTENT_WIDTH,
} from '@core/DesignSystem/Tokens/Layout'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { calculateContentPadding, Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { IS_WEB } from '@core/Platform/Flags'
import { StyleSheet, type ViewStyle } from 'react-native'

/** Keeps the last row above the floating round button. */
const DECKS_PADDING_BOTTOM = 2 * Spacing.Four + CIRCLED_ADD_DECK_BUTTON_HEIGHT

/** From this width on, the list is a card on the screen's background. */
const MIN_WIDTH_OF_CARD = 600

/** The column of the list. Its edges align with the cards of the other screens. */
export function getColumn(width: number): ViewStyle | undefined {
  if (width < MIN_WIDTH_OF_CARD) return undefined
  const webWidth = Math.min(width, WEB_MAX_CONTENT_WIDTH) - 2 * Spacing.Four
  return { alignSelf: 'center', width: IS_WEB ? webWidth : TABLET_CONTAINER_MAX_WIDTH }
}

export const createStyles = ({ colors, width, isTablet }: StyleContext) =>
  StyleSheet.create({
    content: {
      paddingBottom: DECKS_PADDING_BOTTOM,
      backgroundColor: colors.system.surface,
      ...getColumn(width),
      ...(width >= MIN_WIDTH_OF_CARD && {
        marginTop: calculateContentPadding(isTablet),
        paddingVertical: Spacing.Three,
        borderTopLeftRadius: Radius.XL,
        borderTopRightRadius: Radius.XL,
      }),
    },
    title: { paddingTop: Spacing.Four, paddingBottom: Spacing.One },
  })
