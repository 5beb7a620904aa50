export type Breadcrumb = {
  category: string
  message: string
  level: 'info' | 'warning'
  data?: Record<string, unknown>
}

export type CrashEvent = {
  /** Milliseconds since the epoch. */
  timestamp: number
  message: string
  exception: { values: { type: string; value: string; stack?: string }[] }
  /** Reports with the same texts belong together. */
  fingerprint?: string[]
  extra?: Record<string, unknown>
  userId?: number
  breadcrumbs: Breadcrumb[]
  /** The store's state when the error came, without the session's secrets. */
  state?: unknown
}

export type CrashHint = { originalException: unknown }

export type CrashReportingOptions = {
  /** Looks at each event before it is reported; null drops it. */
  beforeSend?: (event: CrashEvent, hint: CrashHint) => CrashEvent | null
}

export type ReportOptions = Pick<CrashEvent, 'extra' | 'fingerprint'>
