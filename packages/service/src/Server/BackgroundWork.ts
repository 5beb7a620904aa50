import type { ChangeQueue } from './ChangeQueue.ts'

/** For work beside the requests, in short changes of its own, until the service ends. */
export interface BackgroundWork {
  runChange: ChangeQueue
  checkIsStopped(): boolean
}
