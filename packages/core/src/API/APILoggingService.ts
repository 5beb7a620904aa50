import { isServer } from '@core/Platform/Flags'
import { SyncStorage } from '@core/Storage/SyncStorage'
import { SyncStorageKey } from '@core/Storage/SyncStorageKey'
import { isAPIError } from './APIError'
import { maskCredentialsInHeaders, maskCredentialsInText } from './maskCredentials'
import type { APIResult } from './types'

type Headers = Record<string, string>

export type APILogEntry = {
  url: string
  method: string
  requestHeaders?: Headers
  requestBody?: string
  /** In milliseconds since the epoch. `duration` is in milliseconds, too. */
  requestTimestamp: number
  duration: number
  responseHeaders?: Headers
  responseStatus?: number
  responseBody?: string
  responseTimestamp: number
}

type RequestFields = Pick<
  APILogEntry,
  'url' | 'method' | 'requestHeaders' | 'requestBody' | 'requestTimestamp'
>

// Limited, since the log is stored with the settings, which must load before the first screen.
const MAX_ENTRIES = 200
const MAX_LENGTH = 500_000
const MAX_BODY_LENGTH = 50_000

const maskHeaders = (headers: Headers | undefined) => headers && maskCredentialsInHeaders(headers)
const maskBody = (text: string | undefined) => text && maskCredentialsInText(text).slice(0, MAX_BODY_LENGTH)

/** The fields of an answer for the log. Undefined without an answer. */
export function getResponseFields({ response, error }: APIResult) {
  const answer = response ?? (isAPIError(error) ? error : undefined)
  if (!answer) return {}
  return {
    headers: answer.headers,
    body: JSON.stringify(answer.data),
    status: answer.status,
  }
}

function keepNewest(entries: APILogEntry[]) {
  let length = 0
  return entries.slice(0, MAX_ENTRIES).filter(entry => {
    length += JSON.stringify(entry).length
    return length <= MAX_LENGTH
  })
}

/** Keeps the latest requests and answers for the debug tools, if logging is on. */
export const APILoggingService = {
  log({ responseOrError, ...request }: RequestFields & { responseOrError: APIResult }) {
    if (!APILoggingService.isLoggingEnabled()) return

    const { headers, body, status } = getResponseFields(responseOrError)
    const responseTimestamp = Date.now()
    const entry: APILogEntry = {
      ...request,
      requestHeaders: maskHeaders(request.requestHeaders),
      requestBody: maskBody(request.requestBody),
      duration: responseTimestamp - request.requestTimestamp,
      responseHeaders: maskHeaders(headers),
      responseStatus: status,
      responseBody: maskBody(body),
      responseTimestamp,
    }
    const entries = keepNewest([entry, ...APILoggingService.getLogs()])
    SyncStorage.set(SyncStorageKey.ApiLogs, JSON.stringify(entries))
  },

  getLogs(): APILogEntry[] {
    try {
      const logs = JSON.parse(SyncStorage.get(SyncStorageKey.ApiLogs) ?? '[]')
      return Array.isArray(logs) ? logs : []
    } catch {
      return []
    }
  },

  isLoggingEnabled: () => !isServer && SyncStorage.getBool(SyncStorageKey.IsApiLoggingEnabled),
  setLoggingEnabled(isEnabled: boolean) {
    SyncStorage.setBool(SyncStorageKey.IsApiLoggingEnabled, isEnabled)
  },
  clearLogs() {
    SyncStorage.remove(SyncStorageKey.ApiLogs)
  },
}
