import { Config } from '@core/Config/Config'
import { RemoteConfig } from '@core/Services/RemoteConfig/RemoteConfig'

/** Values that every text can show. They win over what a caller passes under the same names. */
export const defaultAppRelatedI18nOptions = {
  appName: Config.appName,
  webAppName: Config.webAppName,
  get supportEmail() {
    return RemoteConfig.getString('supportEmail')
  },
  domain: Config.domain,
}
