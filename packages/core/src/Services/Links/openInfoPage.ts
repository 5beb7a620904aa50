import { getDeviceLanguage } from '@core/Localisation/getDeviceLanguage'
import { openURL } from './openURL'

/** Opens a help or legal page in the app's language, which may differ from the browser's. */
export const openInfoPage = (address: string) => openURL(`${address}?language=${getDeviceLanguage()}`)
