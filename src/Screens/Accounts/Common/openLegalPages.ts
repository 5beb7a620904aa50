import { Config } from '@core/Config/Config'
import { openURL } from '@core/Services/Links/openURL'

export const openTermsOfUse = () => openURL(Config.termsOfUse)
export const openPrivacyPolicy = () => openURL(Config.privacyPolicy)
