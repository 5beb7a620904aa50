import { getApiUrl } from '@core/API/APIStorage'
import { getDefaultHeaders } from '@core/API/DefaultHeaders'
import type { SendCrashEvent } from '@core/Platform/CrashKit/types'

/** Characters of a report. The service takes 64 KB, and some characters have several bytes. */
const LONGEST_REPORT = 40_000

/** Sends a report to the service in use, for its owner. Does without `fetchInternal`, which reports its own errors. */
export const sendCrashReport: SendCrashEvent = async ({ userId: _userId, ...event }) => {
  const { breadcrumbs: _trail, state: _state, extra: _extra, ...brief } = event
  const report = JSON.stringify(event)
  const body = report.length > LONGEST_REPORT ? JSON.stringify(brief) : report
  const headers = { ...getDefaultHeaders(), 'Content-Type': 'application/json' }
  await fetch(`${getApiUrl()}/crash_reports`, { method: 'POST', headers, body })
}
