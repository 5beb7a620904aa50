import { getApiUrl } from '@core/API/APIStorage'
import { getDefaultHeaders } from '@core/API/DefaultHeaders'
import type { SendCrashEvent } from '@core/Platform/CrashKit/types'

/** As much as the service takes from people who are not signed in, and some room for letters of several bytes. */
const LONGEST_REPORT = 40_000

/**
 * To the service that the app talks to, for its owner. Sent without the usual way of requests, which reports its own
 * failures.
 */
export const sendCrashReport: SendCrashEvent = async ({ userId: _userId, ...event }) => {
  const { breadcrumbs: _trail, state: _state, extra: _extra, ...brief } = event
  const report = JSON.stringify(event)
  const body = report.length > LONGEST_REPORT ? JSON.stringify(brief) : report
  const headers = { ...getDefaultHeaders(), 'Content-Type': 'application/json' }
  await fetch(`${getApiUrl()}/crash_reports`, { method: 'POST', headers, body })
}
