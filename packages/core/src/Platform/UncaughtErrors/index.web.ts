import type { FollowUncaughtErrors } from './types'

export const followUncaughtErrors: FollowUncaughtErrors = report => {
  // Scripts of other origins fail without an error that tells anything.
  window.addEventListener('error', ({ error }) => error && report(error))
  window.addEventListener('unhandledrejection', ({ reason }) => report(reason))
}
