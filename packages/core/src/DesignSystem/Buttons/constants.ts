import { Opacity } from '../Tokens/Opacity'

export const DEFAULT_ACTIVE_OPACITY = Opacity.Seven
export const DISABLED_OPACITY = Opacity.Three
export const HOVERED_OPACITY = 0.85

/** The smallest scale of a pressed touchable. */
export const MIN_SCALE = 0.95
/** The most points of width that a pressed touchable loses. */
export const MAX_SCALE_SPACING = 6
export const DEFAULT_PRESSED_SCALE = 0.99

/** Milliseconds for one step of the press animation. */
export const TIMING_CONFIG = { duration: 150 }

/** For small buttons and small icon buttons. */
export const BUTTON_SMALL_ICON_SIZE = 20
/** For the smallest icon buttons. */
export const BUTTON_X_SMALL_ICON_SIZE = 16
