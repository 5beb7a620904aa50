import { Spacing } from '@core/DesignSystem/Tokens/Spacing'

/** Of the preview's fade and of its content's slide, in milliseconds. */
export const CARD_ANIMATION_DURATION = 360
/** How far below its place the content comes from. */
export const CARD_SLIDE_IN_Y = 1000
/** Beside the card in a browser, and on tablets that stand upright. */
export const CARD_PREVIEW_MARGIN_HORIZONTAL_WEB = Spacing.Thirteen
export const WEB_CONTROL_BUTTON_SIZE = 'large'
