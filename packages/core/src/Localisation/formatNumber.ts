import { getDeviceLanguage } from './getDeviceLanguage'

/** In the format of the app's language: "4.5" or "4,5". */
export const formatNumber = (value: number) => value.toLocaleString(getDeviceLanguage())
