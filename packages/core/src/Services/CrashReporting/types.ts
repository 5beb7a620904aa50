import type { CrashEvent, CrashHint, SendCrashEvent } from '@core/Platform/CrashKit/types'

export type CrashReportingOptions = {
  /** Looks at each event before it is reported; null drops it. */
  beforeSend?: (event: CrashEvent, hint: CrashHint) => CrashEvent | null
  /** Without it reports stay on the device. */
  send?: SendCrashEvent
}

export type ReportOptions = Pick<CrashEvent, 'extra' | 'fingerprint'>
