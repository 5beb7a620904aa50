import type * as Kit from '@sentry/browser'
import type { SendCrashEvent } from './types'

const LONGEST_WAIT_MS = 2000

/** What phones and browsers share. The trail and the state are the app's own: the kit gathers none. */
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
