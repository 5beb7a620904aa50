/** Hands over what nothing in the app has caught: errors of press handlers and timers, and rejected promises. */
export type FollowUncaughtErrors = (report: (error: unknown) => Promise<void>) => void
