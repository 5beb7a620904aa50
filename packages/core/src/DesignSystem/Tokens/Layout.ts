import { IS_IOS } from '@core/Platform/Flags'

/** Wider windows count as tablets. */
export const TABLET_CONTAINER_MAX_WIDTH_INT = 716
/** The width of the centred column on tablets, as a share of the window. */
export const TABLET_MAX_WIDTH_AS_PERCENTAGE = 0.9
export const TABLET_CONTAINER_MAX_WIDTH = `${Math.round(TABLET_MAX_WIDTH_AS_PERCENTAGE * 100)}%` as const
export const WEB_MAX_CONTENT_WIDTH = 940

export const DEFAULT_NAVIGATION_BAR_HEIGHT = 56
/** Excludes the safe area below it. */
export const NATIVE_TAB_BAR_HEIGHT = 56
/** The distance from the window's lower edge to the top of the main floating button in browsers. */
export const WEB_FLOATING_BUTTON_ROOM = 72
export const CIRCLED_ADD_DECK_BUTTON_HEIGHT = 62

export const SHOULD_USE_NATIVE_DRIVER = IS_IOS
