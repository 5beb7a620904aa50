import { Config } from '@core/Config/Config'
import { openInfoPage } from '@core/Services/Links/openInfoPage'

export const openTermsOfUse = () => openInfoPage(Config.termsOfUse)
export const openPrivacyPolicy = () => openInfoPage(Config.privacyPolicy)
