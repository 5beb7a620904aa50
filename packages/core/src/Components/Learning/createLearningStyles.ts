import { generateCardPresetStyles } from '@core/Components/CardPage/generateCardPresetStyles'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { WEB_MAX_CONTENT_WIDTH } from '@core/DesignSystem/Tokens/Layout'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { IS_WEB } from '@core/Platform/Flags'
import type { CardPreset } from '@core/Store/CardPresets/CardPreset'
import { StyleSheet } from 'react-native'
import { FOOTER_VIEW_HEIGHT, getFooterInset, TABLET_CARD_PADDING_TOP } from './learningConstants'

/** In lower windows the screen scrolls, so that a question can be read while its answer is typed. */
const LOWEST_CARD = 150

/** The layout of the study screen, shared with the tutorial. */
export const createLearningStyles =
  (cardPreset?: CardPreset) =>
  ({ colors, isTablet, isPhone, width }: StyleContext) =>
    StyleSheet.create({
      container: {
        flex: 1,
        backgroundColor: cardPreset?.backgroundColor || undefined,
        paddingBottom: isTablet ? Spacing.Seven : 0,
        ...(IS_WEB && {
          alignItems: 'center',
          overflowY: 'auto',
          // Browsers scroll to the field that takes the focus: this leaves the question in view above it.
          scrollPaddingTop: 0.6 * LOWEST_CARD,
        }),
      },
      tabletWrapper: { paddingHorizontal: Spacing.Two, paddingTop: TABLET_CARD_PADDING_TOP },
      contentContainer: {
        flex: 1,
        ...(isPhone && { paddingHorizontal: Spacing.Two, paddingTop: Spacing.Two }),
        ...(IS_WEB && {
          width: '100%',
          maxWidth: WEB_MAX_CONTENT_WIDTH,
          minHeight: LOWEST_CARD + FOOTER_VIEW_HEIGHT + 3 * Spacing.Four,
          paddingHorizontal: Spacing.Four,
          paddingTop: Spacing.Four,
          paddingBottom: Spacing.Four,
        }),
      },
      keyboardAvoidingView: { flex: 1, width: '100%' },
      cardContainer: {
        flex: 1,
        overflow: 'hidden',
        justifyContent: 'space-between',
        ...generateCardPresetStyles({ cardPreset, defaultBackgroundColor: colors.system.surface }),
      },
      card: { flex: 1 },
      footerContainer: {
        flexDirection: 'row',
        alignItems: 'center',
        justifyContent: 'space-between',
        gap: Spacing.Three,
        height: FOOTER_VIEW_HEIGHT,
        marginTop: Spacing.Four,
        marginBottom: IS_WEB ? 0 : Spacing.Four,
        width: '100%',
      },
      undoButton: { marginRight: getFooterInset({ isTablet, width }) },
    })
