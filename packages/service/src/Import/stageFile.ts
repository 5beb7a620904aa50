import { fork } from 'node:child_process'
import { rmSync } from 'node:fs'
import { join } from 'node:path'
import PQueue from 'p-queue'
import { RequestError } from '../Server/RequestError.ts'
import { tooBig } from './Archive.ts'
import type { StagedSummary } from './StagedDecks.ts'

const PROGRAM = join(import.meta.dirname, 'stagingProcess.ts')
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
  | { summary: StagedSummary }
  | { refusal: Pick<RequestError, 'status' | 'title' | 'body'> }
  | { failure: unknown }

/** Each takes a core and its memory for some seconds. */
const queue = new PQueue({ concurrency: 4 })

/**
 * Reads a deck file into a staged one, in a process of its own: unpacking a large one takes seconds, and one that was made
 * to do harm must not take the service along. When a thread runs out of memory within a long JSON text, Node ends the
 * whole service.
 */
export const stageFile = (order: StagingOrder): Promise<StagedSummary> => queue.add(() => stage(order))

async function stage(order: StagingOrder): Promise<StagedSummary> {
  const program = fork(PROGRAM, [JSON.stringify(order)], {
    execArgv: [...process.execArgv, `--max-old-space-size=${MEMORY_MB}`],
    serialization: 'advanced',
    stdio: ['ignore', 'ignore', 'ignore', 'ipc'],
  })
  const timer = setTimeout(() => program.kill('SIGKILL'), TIME_LIMIT)
  try {
    const result = await new Promise<StagingResult>((resolve, reject) => {
      program.once('message', message => resolve(message as StagingResult))
      program.once('error', reject)
      program.once('close', () => reject(tooBig()))
    })
    if ('failure' in result) throw result.failure
    if ('summary' in result) return result.summary
    throw new RequestError(result.refusal.status, result.refusal.title, result.refusal.body)
  } catch (error) {
    for (const path of [order.stagedPath, getWorkPath(order)]) rmSync(path, { force: true })
    throw error
  } finally {
    clearTimeout(timer)
    // Its channel to the service would keep it running for ever.
    program.kill('SIGKILL')
  }
}

export const getWorkPath = ({ stagedPath }: StagingOrder) => `${stagedPath}.collection`
