import { Config } from '@core/Config/Config'
import type { CookieContext } from '@core/Platform/Cookies/types'
import { LogError } from '@core/Services/CrashReporting/Log'
import { SyncStorage } from '@core/Storage/SyncStorage'
import { SyncStorageKey } from '@core/Storage/SyncStorageKey'

/** Written by the debug tools. */
export type APIErrorSimulation = {
  isEnabled?: boolean
  /** The HTTP status to fail with. */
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

/** The address that answers with the status that a tester wants to see; nothing in everyday use. */
export function getErrorSimulationUrl(context?: CookieContext) {
  const { isEnabled, code, responseTime } = read(context)
  if (!isEnabled || !code) return undefined
  return `${Config.statusTestUrl}/${code}${responseTime ? `?sleep=${responseTime}` : ''}`
}
