import { rmSync } from 'node:fs'
import { join } from 'node:path'
import { Worker } from 'node:worker_threads'
import { RequestError } from '../Server/RequestError.ts'
import { tooBig } from './Archive.ts'
import type { StagedSummary } from './StagedDecks.ts'

const PROGRAM = join(import.meta.dirname, 'stagingThread.ts')
const MEMORY_MB = 300
/** The app gives up on a request after two minutes. */
const TIME_LIMIT = 100_000

export interface StagingOrder {
  filePath: string
  stagedPath: string
  /** For a file that does not name its deck. */
  name: string
}

export type StagingResult =
  { summary: StagedSummary } | { refusal: Pick<RequestError, 'status' | 'title' | 'body'> }

/**
 * Reads a deck file into a staged one, in a thread of its own: unpacking a large one keeps a processor busy for
 * seconds, and one that was made to do harm must not take the service along.
 */
export async function stageFile(order: StagingOrder): Promise<StagedSummary> {
  const thread = new Worker(PROGRAM, {
    workerData: order,
    resourceLimits: { maxOldGenerationSizeMb: MEMORY_MB },
  })
  const timer = setTimeout(() => thread.terminate(), TIME_LIMIT)
  try {
    const result = await new Promise<StagingResult>((resolve, reject) => {
      thread.once('message', resolve)
      thread.once('error', error => {
        const isOutOfMemory = 'code' in error && error.code === 'ERR_WORKER_OUT_OF_MEMORY'
        reject(isOutOfMemory ? tooBig() : error)
      })
      thread.once('exit', () => reject(tooBig()))
    })
    if ('summary' in result) return result.summary
    throw new RequestError(result.refusal.status, result.refusal.title, result.refusal.body)
  } catch (error) {
    for (const path of [order.stagedPath, getWorkPath(order)]) rmSync(path, { force: true })
    throw error
  } finally {
    clearTimeout(timer)
  }
}

export const getWorkPath = ({ stagedPath }: StagingOrder) => `${stagedPath}.collection`
