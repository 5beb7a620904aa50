import { Config } from '@core/Config/Config'
import type { CookieContext } from '@core/Platform/Cookies/types'
import { SyncStorage } from '@core/Storage/SyncStorage'
import { SyncStorageKey } from '@core/Storage/SyncStorageKey'

export type APIEnvironment = keyof typeof Config.api

const isEnvironment = (name: string | undefined): name is APIEnvironment => !!name && name in Config.api

/** The address of the service and the simulated date. */
export const APIStorage = {
  setEnvironment(environment: APIEnvironment) {
    SyncStorage.set(SyncStorageKey.ApiEnvironment, environment)
  },
  getEnvironment(context?: CookieContext): APIEnvironment {
    const stored = SyncStorage.get(SyncStorageKey.ApiEnvironment, context)
    return isEnvironment(stored) ? stored : 'production'
  },

  setApiUrlOverride(url: string | null) {
    if (url === null) SyncStorage.remove(SyncStorageKey.ApiUrlOverride)
    else SyncStorage.set(SyncStorageKey.ApiUrlOverride, url)
  },
  getApiUrlOverride(context?: CookieContext): string | null {
    return SyncStorage.get(SyncStorageKey.ApiUrlOverride, context) ?? null
  },

  setTimezoneOffsetDays(days: number) {
    SyncStorage.set(SyncStorageKey.ApiTimezoneOffsetDays, String(days))
  },
  getTimezoneOffsetDays(context?: CookieContext): number {
    return Number(SyncStorage.get(SyncStorageKey.ApiTimezoneOffsetDays, context)) || 0
  },

  /** Returns to the production service. The simulated date stays. */
  reset() {
    SyncStorage.remove(SyncStorageKey.ApiEnvironment)
    SyncStorage.remove(SyncStorageKey.ApiUrlOverride)
    SyncStorage.remove(SyncStorageKey.ApiErrorData)
  },
}

/** The service's base address, without a slash at the end. */
export function getApiUrl(context?: CookieContext) {
  return APIStorage.getApiUrlOverride(context) ?? Config.api[APIStorage.getEnvironment(context)]
}
