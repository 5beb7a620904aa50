import { IS_WEB } from '@core/Platform/Flags'
import type { ModalAnimation } from '../Modal/constants'
import { WEB_MAX_CONTENT_WIDTH } from '../Tokens/Layout'
import { Radius } from '../Tokens/Radius'
import { Spacing } from '../Tokens/Spacing'

/** Milliseconds, for opening and for closing. */
export const ANIMATION_DURATION = 300
export const MODAL_ANIMATION: ModalAnimation = IS_WEB ? 'fadeUp' : 'slide'
export const BORDER_RADIUS = Radius.XXL

/** The widths of the dialog in browsers. */
export const BULLETIN_WEB_SIZE_MAP = {
  medium: 420,
  large: 600,
  xLarge: WEB_MAX_CONTENT_WIDTH,
  full: WEB_MAX_CONTENT_WIDTH,
} as const
export type BulletinWebSize = keyof typeof BULLETIN_WEB_SIZE_MAP

export const POPUP_PADDING = IS_WEB ? Spacing.Four : Spacing.Five
/** Milliseconds between closing a popup and running its action or opening the next sheet. */
export const POPUP_DISMISS_ANIMATION_DURATION = 400
