import type * as Kit from '@sentry/browser'
import type { SendCrashEvent } from './types'

const LONGEST_WAIT_MS = 2000

/** The shared part of phones and browsers. Breadcrumbs and state come from the app, not from the kit. */
export const sendWithKit =
  (loading: Promise<Pick<typeof Kit, 'captureException' | 'flush'>>): SendCrashEvent =>
  async ({ userId, fingerprint, extra, state, breadcrumbs }, { originalException }) => {
    const kit = await loading
    kit.captureException(originalException, scope => {
      scope.setUser(userId === undefined ? null : { id: userId })
      scope.setExtras({ ...extra, state })
      if (fingerprint) scope.setFingerprint(fingerprint)
      for (const breadcrumb of breadcrumbs) scope.addBreadcrumb(breadcrumb)
      return scope
    })
    await kit.flush(LONGEST_WAIT_MS)
  }
