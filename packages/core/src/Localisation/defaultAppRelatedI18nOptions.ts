import { Config } from '@core/Config/Config'

/** Values that every text can show. They win over what a caller passes under the same names. */
export const defaultAppRelatedI18nOptions = {
  appName: Config.appName,
  webAppName: Config.webAppName,
  supportEmail: Config.supportEmail,
  domain: Config.domain,
}
