/**
 * True in development and in the builds that the browser journeys run on. It opens the device
 * preview (`/?device=ios`) and the component gallery (`/?gallery`), which no released build may read.
 */
export const HAS_DEVELOPER_TOOLS = __DEV__ || process.env.EXPO_PUBLIC_DEVELOPER_TOOLS === '1'
