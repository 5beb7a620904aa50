import type { FollowUncaughtErrors } from './types'

export const followUncaughtErrors: FollowUncaughtErrors = report => {
  // Scripts of other origins report no error object.
  window.addEventListener('error', ({ error }) => error && report(error))
  window.addEventListener('unhandledrejection', ({ reason }) => report(reason))
}
