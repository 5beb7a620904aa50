import type { CrashEvent, CrashHint, SendCrashEvent } from '@core/Platform/CrashKit/types'

export type CrashReportingOptions = {
  /** Checks each event before it is reported. Null drops it. */
  beforeSend?: (event: CrashEvent, hint: CrashHint) => CrashEvent | null
  /** Without it, reports stay on the device. */
  send?: SendCrashEvent
}

export type ReportOptions = Pick<CrashEvent, 'extra' | 'fingerprint'>
