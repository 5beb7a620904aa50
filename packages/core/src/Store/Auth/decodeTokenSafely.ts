import type { User } from '@core/Models/User'
import { LogError } from '@core/Services/CrashReporting/Log'
import { decodeToken } from './decodeToken'

/** Returns undefined for an invalid token, and reports it. */
export function decodeTokenSafely(...args: Parameters<typeof decodeToken>): User | undefined {
  try {
    return decodeToken(...args)
  } catch (error) {
    LogError(error, { prefix: 'Token' })
    return undefined
  }
}
