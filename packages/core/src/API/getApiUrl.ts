import { Config } from '@core/Config/Config'
import type { CookieContext } from '@core/Platform/Cookies/types'
import { APIStorage } from './APIStorage'

/** The service's base address, without a slash at the end. */
export function getApiUrl(context?: CookieContext) {
  return APIStorage.getApiUrlOverride(context) ?? Config.api[APIStorage.getEnvironment(context)]
}
