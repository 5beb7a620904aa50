import { getDeviceLanguage } from './getDeviceLanguage'

/** The language in force, read at every render. A change of language restarts the app. */
export const useDeviceLanguage = getDeviceLanguage
