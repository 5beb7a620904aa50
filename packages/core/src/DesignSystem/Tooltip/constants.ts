import { Spacing } from '../Tokens/Spacing'

/** Half of the arrow's width and height. */
export const TOOLTIP_ARROW_SIZE = 10
/** The distance between the bubble's side and its arrow, for placements at a side. */
export const TOOLTIP_ARROW_SIDE_PLACEMENT_OFFSET = Spacing.Six
export const TOOLTIP_OFFSET = 15
export const TOOLTIP_ANIMATION_DURATION = 100
/** The space below a bubble under its anchor. */
export const WINDOW_BOTTOM_MARGIN = Spacing.Four
/** The space around a bubble that must stay inside the window, and beside its arrow. */
export const WINDOW_EDGE = Spacing.Two
