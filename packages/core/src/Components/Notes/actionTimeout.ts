import { CARD_ANIMATION_DURATION } from '../CardPreview/constants'

/** Milliseconds between closing the card preview and starting the action chosen in it. */
export const ACTION_TIMEOUT = CARD_ANIMATION_DURATION + 100
