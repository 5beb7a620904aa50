import { join } from 'node:path'
import { Worker } from 'node:worker_threads'

const PROGRAM = join(import.meta.dirname, 'diskThread.mjs')

/**
 * Sees that the database's log of the latest changes is on the disk for good, and brings a long one to its place in the
 * file. In a thread of its own: that takes tens of milliseconds, on slow disks far more, in which nobody would be served.
 * Answers how to end it.
 */
export function startDiskThread(path: string): () => Promise<void> {
  const thread = new Worker(PROGRAM, { workerData: path })
  thread.on('error', error => console.error('The thread for the disk has ended', error))
  const hasEnded = new Promise(resolve => thread.once('exit', resolve))
  return async () => {
    thread.postMessage('stop')
    await hasEnded
  }
}
