/** The height of the row of tools and of each bar above it. */
export const TOOLBAR_HEIGHT = 48
export const TOOLBAR_ICON_SIZE = 40
export const TOOLBAR_INTER_ITEM_SPACING = 4
/** Draws a line between two groups of buttons. */
export const TOOLBAR_SEPARATOR = 'toolbar_separator'
export const TOOLBAR_THIN_BUTTON_HEIGHT = TOOLBAR_HEIGHT * 0.65
/** Milliseconds in which a bar opens or closes. */
export const BAR_ANIMATION_DURATION = 150
/** The host that shows the toolbar of the focused field. */
export const RTE_TOOLBAR_PORTAL_HOST_NAME = 'RTE_TOOLBAR_PORTAL_HOST_NAME'
