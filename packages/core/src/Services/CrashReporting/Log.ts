import { SentryAdapter } from './SentryAdapter'
import type { ReportOptions } from './types'

type LogErrorOptions = ReportOptions & {
  /** Added before the message. */
  prefix?: string
}

export function Log(...values: unknown[]) {
  console.log(...values)
}

export function LogWarn(...values: unknown[]) {
  console.warn(...values)
}

/** Reports an unexpected error to crash reporting and the console. Never throws. */
export function LogError(error: unknown, { prefix, extra, fingerprint }: LogErrorOptions = {}) {
  try {
    console.error(...[prefix && `[${prefix}]`, error, extra].filter(Boolean))
    SentryAdapter.captureException(error, { fingerprint, extra: prefix ? { ...extra, prefix } : extra })
  } catch (failure) {
    console.error('Reporting an error failed', failure)
  }
}
