import type { Breadcrumb } from '@core/Platform/CrashKit/types'
import type { ComponentType, ReactNode } from 'react'
import { CrashReporter } from './CrashReporter'
import { createStoreEnhancer } from './createStoreEnhancer'
import { ErrorBoundary } from './ErrorBoundary'
import type { CrashReportingOptions, ReportOptions } from './types'

type ErrorBoundaryOptions = { fallback: ReactNode; onError?: (error: Error) => void }

const reporter = new CrashReporter()

/** The app's access to crash reporting. */
export const SentryAdapter = {
  init: (options: CrashReportingOptions) => reporter.init(options),

  wrap: <Props extends object>(Root: ComponentType<Props>): ComponentType<Props> => Root,

  withErrorBoundary<Props extends object>(
    Wrapped: ComponentType<Props>,
    { fallback, onError }: ErrorBoundaryOptions,
  ): ComponentType<Props> {
    const handleError = (error: Error) => {
      reporter.capture(error)
      onError?.(error)
    }
    return function WithErrorBoundary(props: Props) {
      return (
        <ErrorBoundary fallback={fallback} onError={handleError}>
          <Wrapped {...props} />
        </ErrorBoundary>
      )
    }
  },

  createStoreEnhancer: () => createStoreEnhancer(reporter),
  setUser: (user: { id: number } | null) => reporter.setUser(user),
  addBreadcrumb: (breadcrumb: Breadcrumb) => reporter.addBreadcrumb(breadcrumb),
  captureException: (error: unknown, options?: ReportOptions) => reporter.capture(error, options),

  /** The reports of this run, newest first. */
  getReports: () => reporter.getEvents(),
  clearReports: () => reporter.clear(),
}
