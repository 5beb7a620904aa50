import type { ChangeQueue } from './ChangeQueue.ts'

/** For what is done beside the requests, in short changes of its own, until the service ends. */
export interface BackgroundWork {
  runChange: ChangeQueue
  checkIsStopped(): boolean
}
