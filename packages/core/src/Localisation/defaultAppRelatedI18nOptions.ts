import { Config } from '@core/Config/Config'
import { RemoteConfig } from '@core/Services/RemoteConfig/RemoteConfig'

/** Values for all texts. They override a caller's values with the same names. */
export const defaultAppRelatedI18nOptions = {
  appName: Config.appName,
  webAppName: Config.webAppName,
  get supportEmail() {
    return RemoteConfig.getString('supportEmail')
  },
  domain: Config.domain,
}
