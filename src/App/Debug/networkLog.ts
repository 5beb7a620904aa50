import type { APILogEntry } from '@core/API/APILoggingService'

const MAX_ENTRIES = 200

let entries: readonly APILogEntry[] = []

/** All network requests of the app, newest first. */
export const getNetworkLog = () => entries

function begin(url: string, method = 'GET') {
  const requestTimestamp = Date.now()
  return (responseStatus?: number) => {
    const responseTimestamp = Date.now()
    const duration = responseTimestamp - requestTimestamp
    const entry = { url, method, requestTimestamp, responseTimestamp, duration, responseStatus }
    entries = [entry, ...entries].slice(0, MAX_ENTRIES)
  }
}

/** Unlike the log of API requests, also records files and requests of libraries. */
export function startNetworkLog() {
  const { fetch } = globalThis
  globalThis.fetch = async (input, init) => {
    const request = input instanceof Request ? input : undefined
    const end = begin(request?.url ?? String(input), init?.method ?? request?.method)
    try {
      const response = await fetch(input, init)
      end(response.status)
      return response
    } catch (error) {
      end()
      throw error
    }
  }

  const { open } = XMLHttpRequest.prototype
  XMLHttpRequest.prototype.open = function (this: XMLHttpRequest, method: string, url: string, ...rest: []) {
    const end = begin(url, method)
    this.addEventListener('loadend', () => end(this.status || undefined))
    return open.call(this, method, url, ...rest)
  }
}
