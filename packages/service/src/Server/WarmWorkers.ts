import { once } from 'node:events'
import { Worker } from 'node:worker_threads'

/** Milliseconds until an idle thread ends: each may hold a dictionary of hundreds of megabytes. */
const WARM_TIME = 5 * 60_000

/** Threads that stay for the next task: starting one takes longer than most tasks. */
export class WarmWorkers {
  private readonly path: string
  private readonly idle = new Map<Worker, NodeJS.Timeout>()

  constructor(path: string) {
    this.path = path
  }

  /** The thread's answer to the task. When the signal aborts before it, the thread is ended. */
  async run<Result>(task: unknown, signal: AbortSignal): Promise<Result> {
    const worker = this.takeIdle() ?? this.start()
    worker.postMessage(task)
    try {
      const [result] = await once(worker, 'message', { signal })
      this.keep(worker)
      return result
    } catch (error) {
      await worker.terminate()
      signal.throwIfAborted()
      throw error
    }
  }

  async stop() {
    await Promise.all([...this.idle.keys()].map(worker => this.end(worker)))
  }

  private start() {
    const worker = new Worker(this.path)
    // A thread can also fail while it is idle or being ended. Without a listener, that would end the whole service.
    worker.on('error', () => this.end(worker))
    return worker
  }

  private takeIdle() {
    const [worker] = [...this.idle.keys()].slice(-1)
    if (!worker) return undefined
    clearTimeout(this.idle.get(worker))
    this.idle.delete(worker)
    worker.ref()
    return worker
  }

  private keep(worker: Worker) {
    worker.unref()
    this.idle.set(worker, setTimeout(() => this.end(worker), WARM_TIME).unref())
  }

  private async end(worker: Worker) {
    clearTimeout(this.idle.get(worker))
    this.idle.delete(worker)
    await worker.terminate()
  }
}
