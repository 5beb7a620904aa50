import type { FollowUncaughtErrors } from './types'

const LONGEST_WAIT_MS = 2000

type Engine = {
  enablePromiseRejectionTracker?: (options: {
    allRejections: boolean
    onUnhandled: (id: number, error: unknown) => void
  }) => void
}
const engine: Engine | null = typeof HermesInternal === 'undefined' ? null : HermesInternal

export const followUncaughtErrors: FollowUncaughtErrors = report => {
  // In development React Native shows these errors itself.
  if (__DEV__) return
  const endApp = ErrorUtils.getGlobalHandler()
  ErrorUtils.setGlobalHandler(async (error, isFatal) => {
    const wait = new Promise<void>(resolve => setTimeout(resolve, LONGEST_WAIT_MS))
    await Promise.race([report(error), wait])
    endApp(error, isFatal)
  })
  engine?.enablePromiseRejectionTracker?.({
    allRejections: true,
    onUnhandled: (_id, error) => report(error),
  })
}
