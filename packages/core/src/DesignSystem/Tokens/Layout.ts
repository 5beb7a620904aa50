import { IS_IOS } from '@core/Platform/Flags'

/** A window wider than this is a tablet's. */
export const TABLET_CONTAINER_MAX_WIDTH_INT = 716
/** The share of the window that the centred column of a tablet takes. */
export const TABLET_MAX_WIDTH_AS_PERCENTAGE = 0.9
export const TABLET_CONTAINER_MAX_WIDTH = `${Math.round(TABLET_MAX_WIDTH_AS_PERCENTAGE * 100)}%` as const
export const WEB_MAX_CONTENT_WIDTH = 940

export const DEFAULT_NAVIGATION_BAR_HEIGHT = 56
/** Without the safe area below it. */
export const NATIVE_TAB_BAR_HEIGHT = 56
/** From the window's lower edge to the upper one of the main button that floats there in a browser. */
export const WEB_FLOATING_BUTTON_ROOM = 72
export const CIRCLED_ADD_DECK_BUTTON_HEIGHT = 62

export const SHOULD_USE_NATIVE_DRIVER = IS_IOS
