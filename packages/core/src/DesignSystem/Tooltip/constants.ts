import { Spacing } from '../Tokens/Spacing'

/** The arrow is twice as wide and as high as this. */
export const TOOLTIP_ARROW_SIZE = 10
/** From the side of the bubble to a side-placed arrow. */
export const TOOLTIP_ARROW_SIDE_PLACEMENT_OFFSET = Spacing.Six
export const TOOLTIP_OFFSET = 15
export const TOOLTIP_ANIMATION_DURATION = 100
/** Kept free under a bubble that stands below its anchor. */
export const WINDOW_BOTTOM_MARGIN = Spacing.Four
/** Kept free around a bubble that may not leave the window, and beside its arrow. */
export const WINDOW_EDGE = Spacing.Two
