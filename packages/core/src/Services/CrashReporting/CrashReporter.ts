import type { Breadcrumb, CrashEvent, CrashReportingOptions, ReportOptions } from './types'

const MAX_BREADCRUMBS = 100
const MAX_EVENTS = 20

/** Gathers what a crash report needs and keeps the newest reports in memory. */
export class CrashReporter {
  private options: CrashReportingOptions = {}
  private breadcrumbs: Breadcrumb[] = []
  private events: CrashEvent[] = []
  private userId: number | undefined
  private getState: (() => unknown) | undefined

  init(options: CrashReportingOptions) {
    this.options = options
  }

  setUser(user: { id: number } | null) {
    this.userId = user?.id
  }

  setStateSource(getState: () => unknown) {
    this.getState = getState
  }

  addBreadcrumb(breadcrumb: Breadcrumb) {
    this.breadcrumbs = [...this.breadcrumbs.slice(1 - MAX_BREADCRUMBS), breadcrumb]
  }

  capture(thrown: unknown, { extra, fingerprint }: ReportOptions = {}) {
    const error = thrown instanceof Error ? thrown : new Error(String(thrown))
    const event: CrashEvent = {
      timestamp: Date.now(),
      message: error.message,
      exception: { values: [{ type: error.name, value: error.message, stack: error.stack }] },
      fingerprint,
      extra,
      userId: this.userId,
      breadcrumbs: this.breadcrumbs,
      state: this.getState?.(),
    }
    const { beforeSend } = this.options
    const kept = beforeSend ? beforeSend(event, { originalException: thrown }) : event
    if (kept) this.events = [kept, ...this.events].slice(0, MAX_EVENTS)
  }

  /** The reports of this run, newest first. */
  getEvents(): readonly CrashEvent[] {
    return this.events
  }

  clear() {
    this.events = []
    this.breadcrumbs = []
  }
}
