import { CARD_ANIMATION_DURATION } from '../CardPreview/constants'

/** What to wait after closing the card preview before the action chosen in it starts, in milliseconds. */
export const ACTION_TIMEOUT = CARD_ANIMATION_DURATION + 100
