/** The height of a day and the width of its circle, in points. */
export const DAY_SIZE = 32

/** When and for how long today's marks appear in the celebration, in milliseconds. */
export const STREAK_BACKGROUND_ANIMATION_DELAY = 300
export const STREAK_BACKGROUND_ANIMATION_DURATION = 700
export const STREAK_CIRCLE_POPIN_DELAY = 500
export const STREAK_CIRCLE_POPIN_DURATION = 400
