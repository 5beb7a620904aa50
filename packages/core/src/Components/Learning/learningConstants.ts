import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { IS_ANDROID, IS_WEB } from '@core/Platform/Flags'

/** The daily numbers of studied cards that are reported to analytics. */
export const NUMBER_OF_CARDS_LEARNED_TO_REPORT: readonly number[] = [
  1, 5, 10, 20, 30, 40, 50, 60, 70, 80, 90, 100, 110, 120, 130, 140, 150, 200, 250, 300, 350, 400, 450, 500,
  550, 600, 650, 700, 750, 800, 850, 900, 950, 1000,
]

export const TABLET_CARD_PADDING_TOP = Spacing.Seven
export const TYPE_IN_ANSWER_BUTTON_SIZE = IS_ANDROID ? 94 : 74
export const FOOTER_VIEW_HEIGHT = IS_WEB ? 89 : 71
/** The space beside the footer's outer buttons. Small screens need it for the text between them. */
export const getFooterInset = ({ isTablet, width }: Pick<StyleContext, 'isTablet' | 'width'>) =>
  isTablet || width < 360 ? Spacing.Zero : Spacing.Five
