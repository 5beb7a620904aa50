/** A window wider than this has room for the large fonts. */
export const ONBOARDING_V4_MOBILE_BREAKPOINT = 768
/** The column that holds the content of wide windows. */
export const WEB_ONBOARDING_CONTENT_WIDTH = 600
