import type { User } from '@core/Models/User'
import { LogError } from '@core/Services/CrashReporting/Log'
import { decodeToken } from './decodeToken'

/** Nothing for a text that is no token: it is reported, and signs nobody in. */
export function decodeTokenSafely(...args: Parameters<typeof decodeToken>): User | undefined {
  try {
    return decodeToken(...args)
  } catch (error) {
    LogError(error, { prefix: 'Token' })
    return undefined
  }
}
