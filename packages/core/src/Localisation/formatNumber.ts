import { getDeviceLanguage } from './getDeviceLanguage'

/** As people write it in the app's language: "4.5" or "4,5". */
export const formatNumber = (value: number) => value.toLocaleString(getDeviceLanguage())
