import { Opacity } from '../Tokens/Opacity'

export const DEFAULT_ACTIVE_OPACITY = Opacity.Seven
export const DISABLED_OPACITY = Opacity.Three
export const HOVERED_OPACITY = 0.85

/** A touchable never shrinks below this share of its size. */
export const MIN_SCALE = 0.95
/** The most points of width that a touchable loses when it is pressed. */
export const MAX_SCALE_SPACING = 6
export const DEFAULT_PRESSED_SCALE = 0.99

/** One step of the press-in animation, in milliseconds. */
export const TIMING_CONFIG = { duration: 150 }

/** In small buttons and small icon buttons. */
export const BUTTON_SMALL_ICON_SIZE = 20
/** In icon buttons that are smaller still. */
export const BUTTON_X_SMALL_ICON_SIZE = 16
