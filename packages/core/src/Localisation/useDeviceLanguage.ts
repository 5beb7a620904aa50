import { getDeviceLanguage } from './getDeviceLanguage'

/** The current language, read at each render. Changing it restarts the app. */
export const useDeviceLanguage = getDeviceLanguage
