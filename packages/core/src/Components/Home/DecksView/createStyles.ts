import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { CIRCLED_ADD_DECK_BUTTON_HEIGHT, WEB_MAX_CONTENT_WIDTH } from '@core/DesignSystem/Tokens/Layout'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { StyleSheet, type ViewStyle } from 'react-native'

/** The last row clears the round button that floats over the list. */
const DECKS_PADDING_BOTTOM = 2 * Spacing.Four + CIRCLED_ADD_DECK_BUTTON_HEIGHT

/** From this width on, the list is a card with the screen's background around it. */
const MIN_WIDTH_OF_CARD = 600

/** The column of the list in a window. */
export const getColumn = (width: number): ViewStyle | undefined =>
  width < MIN_WIDTH_OF_CARD
    ? undefined
    : { alignSelf: 'center', width: '92%', maxWidth: WEB_MAX_CONTENT_WIDTH }

export const createStyles = ({ colors, width }: StyleContext) =>
  StyleSheet.create({
    content: {
      paddingBottom: DECKS_PADDING_BOTTOM,
      backgroundColor: colors.system.surface,
      ...getColumn(width),
      ...(width >= MIN_WIDTH_OF_CARD && {
        marginTop: Spacing.Five,
        paddingVertical: Spacing.Three,
        borderTopLeftRadius: Radius.XL,
        borderTopRightRadius: Radius.XL,
      }),
    },
    title: { paddingTop: Spacing.Four, paddingBottom: Spacing.One },
  })
