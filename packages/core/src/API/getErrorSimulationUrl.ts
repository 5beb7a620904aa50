import { Config } from '@core/Config/Config'
import type { CookieContext } from '@core/Platform/Cookies/types'
import { LogError } from '@core/Services/CrashReporting/Log'
import { SyncStorage } from '@core/Storage/SyncStorage'
import { SyncStorageKey } from '@core/Storage/SyncStorageKey'

/** Set in the debug tools. */
export type APIErrorSimulation = {
  isEnabled?: boolean
  /** The HTTP status of the simulated error. */
  code?: string | number
  /** Milliseconds until the answer. */
  responseTime?: string | number
}

function read(context?: CookieContext): APIErrorSimulation {
  const text = SyncStorage.get(SyncStorageKey.ApiErrorData, context)
  if (!text) return {}
  try {
    return JSON.parse(text) ?? {}
  } catch (error) {
    LogError(error, { prefix: 'APIErrorSimulation' })
    return {}
  }
}

/** The address that answers with a tester's chosen status. Undefined in normal use. */
export function getErrorSimulationUrl(context?: CookieContext) {
  const { isEnabled, code, responseTime } = read(context)
  if (!isEnabled || !code) return undefined
  return `${Config.statusTestUrl}/${code}${responseTime ? `?sleep=${responseTime}` : ''}`
}
