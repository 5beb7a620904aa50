import { Spacing } from '../Tokens/Spacing'

/** The arrow's height, and half of its width. */
export const TOOLTIP_ARROW_SIZE = 10
/** The distance between the arrow and the side of a bubble that had to move sideways at the window's edge. */
export const TOOLTIP_ARROW_SIDE_PLACEMENT_OFFSET = Spacing.Six
export const TOOLTIP_OFFSET = 15
export const TOOLTIP_ANIMATION_DURATION = 100
/** The least space between a bubble below its anchor and the window's lower edge. */
export const WINDOW_BOTTOM_MARGIN = Spacing.Four
/** The least space between the window's edges and a bubble kept inside it, and between the bubble's sides and arrow. */
export const WINDOW_EDGE = Spacing.Two
