/**
 * True in development and in the builds that the browser journeys run on. It opens the device
 * preview (`/?device=ios`) and the component gallery (`/?gallery`), which no released build may read.
 */
export const HAS_DEVELOPER_TOOLS = __DEV__ || process.env.EXPO_PUBLIC_DEVELOPER_TOOLS === '1'

/**
 * True in builds with the testers' menu: those in development, and those that name the tokens which open it. Other
 * builds don't read the menu's settings, since a cookie of a neighbouring page could lead every request elsewhere.
 */
export const HAS_DEBUG_TOOLS =
  __DEV__ || process.env.EXPO_PUBLIC_IS_DEBUG === '1' || !!process.env.EXPO_PUBLIC_DEBUG_TOKENS
