/** Windows wider than this use the large fonts. */
export const ONBOARDING_V4_MOBILE_BREAKPOINT = 768
/** The width of the content in wide windows. */
export const WEB_ONBOARDING_CONTENT_WIDTH = 600
