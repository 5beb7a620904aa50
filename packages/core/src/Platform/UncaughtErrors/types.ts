/** Reports all uncaught errors: from press handlers and timers, and rejected promises. */
export type FollowUncaughtErrors = (report: (error: unknown) => Promise<void>) => void
