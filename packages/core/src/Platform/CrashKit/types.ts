export type Breadcrumb = {
  category: string
  message: string
  level: 'info' | 'warning'
  data?: Record<string, unknown>
}

export type CrashEvent = {
  /** In milliseconds since the epoch. */
  timestamp: number
  message: string
  exception: { values: { type: string; value: string; stack?: string }[] }
  /** Reports with the same fingerprint are grouped. */
  fingerprint?: string[]
  extra?: Record<string, unknown>
  userId?: number
  /** Timestamps are in seconds since the epoch. */
  breadcrumbs: (Breadcrumb & { timestamp: number })[]
  /** An outline of the store's state at the time of the error. */
  state?: unknown
}

export type CrashHint = { originalException: unknown }

/** Rejects if the report must be sent again. */
export type SendCrashEvent = (event: CrashEvent, hint: CrashHint) => Promise<void>

/** Starts the vendor's kit for the project at this address. */
export type StartCrashKit = (dsn: string) => SendCrashEvent
