import { Seconds } from '@core/Config/Seconds'
import { getDeviceLanguage } from '@core/Localisation/getDeviceLanguage'
import type { CookieContext } from '@core/Platform/Cookies/types'
import { PLATFORM_OS } from '@core/Platform/Flags'
import { getAppVersion } from '@core/Storage/AppVersion'
import { APIStorage } from './APIStorage'

export const DefaultHeaderKey = {
  appPlatform: 'APP-PLATFORM',
  appVersion: 'APP-VERSION',
  appLanguage: 'APP-LANGUAGE',
  currentTime: 'CURRENT-TIME',
  timeShiftDays: 'TIME-SHIFT-DAYS',
  appFeatures: 'APP-FEATURES',
  deviceId: 'DEVICE-ID',
  requestId: 'REQUEST-ID',
} as const

/** Tells the service which data formats this version supports. */
export const AppFeature = {
  clozeCardV2: 'clozeCardV2',
  hierarchySchemaV2: 'hierarchySchemaV2',
  imageOcclusion: 'imageOcclusion',
  cardPresets: 'cardPresets',
  separateExperiments: 'separateExperiments',
} as const

const STATIC_HEADERS = {
  [DefaultHeaderKey.appPlatform]: PLATFORM_OS,
  [DefaultHeaderKey.appFeatures]: Object.values(AppFeature).join(','),
  [DefaultHeaderKey.appVersion]: getAppVersion(),
}

const registeredHeaders: Record<string, string> = {}

/** Adds a header to all later requests. */
export function registerDefaultHeader(name: string, value: string) {
  registeredHeaders[name] = value
}

export function getDefaultHeaders(context?: CookieContext): Record<string, string> {
  const shiftDays = APIStorage.getTimezoneOffsetDays(context)
  const now = Math.floor(Date.now() / 1000) + shiftDays * Seconds.InDay
  return {
    ...STATIC_HEADERS,
    ...registeredHeaders,
    [DefaultHeaderKey.appLanguage]: getDeviceLanguage(),
    [DefaultHeaderKey.currentTime]: String(now),
    // The service ignores clocks that are days off, unless this header says that a tester has changed it.
    ...(shiftDays && { [DefaultHeaderKey.timeShiftDays]: String(shiftDays) }),
  }
}
