import { cookieStore } from '@core/Platform/Cookies'
import { SyncStorageKey } from './SyncStorageKey'

/** Settings that a rendering server needs too, so the browser keeps them in cookies. */
export const REQUIRES_COOKIE_SYNC_STORAGE_KEYS: readonly string[] = cookieStore
  ? [
      SyncStorageKey.WebAccessToken,
      SyncStorageKey.ThemeOverride,
      SyncStorageKey.ApiEnvironment,
      SyncStorageKey.ApiUrlOverride,
      SyncStorageKey.ApiErrorData,
      SyncStorageKey.ApiTimezoneOffsetDays,
    ]
  : []
