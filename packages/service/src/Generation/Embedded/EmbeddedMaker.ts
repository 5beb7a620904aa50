import { join } from 'node:path'
import PQueue from 'p-queue'
import { RequestError } from '../../Server/RequestError.ts'
import type { CardMaker, CardRequest } from '../CardMaker.ts'
import { runWorker } from '../runWorker.ts'
import type { WorkerTask } from './cardWorker.ts'
import type { MadeCards } from './makeCards.ts'

/** A worker holds the dictionary in its memory; more of them at once would not be quicker. */
const MOST_WORKERS = 2
const WORKER = join(import.meta.dirname, 'cardWorker.ts')

const needsModel = () =>
  new RequestError(422, 'This needs a language model', 'None is connected to this service.')

/** Makes cards from the given text itself, and from a dictionary for a bare topic. */
export function createEmbeddedMaker(): CardMaker {
  const queue = new PQueue({ concurrency: MOST_WORKERS })
  const run = <Result>(task: WorkerTask, signal: AbortSignal): Promise<Result> =>
    queue.add(() => runWorker<Result>(WORKER, task, signal), { signal })
  return {
    async *makeCards(request, signal) {
      const made = await run<MadeCards>({ cards: request }, signal)
      if (!made.cards.length) throw explainFailure(request, made)
      yield* made.cards
    },
    async rewriteNote(request, signal) {
      const fields = await run<Record<string, string> | undefined>({ note: request }, signal)
      if (!fields) throw needsModel()
      return fields
    },
    async improvePrompt() {
      throw needsModel()
    },
  }
}

function explainFailure({ languages }: CardRequest, { areAllKnown, isFromText }: MadeCards) {
  if (languages && languages.front === languages.back) {
    return new RequestError(422, 'Please choose two different languages')
  }
  if (areAllKnown)
    return new RequestError(422, 'There are no further cards on this topic', 'Try another one.')
  return new RequestError(
    422,
    'No good cards can be made from this',
    isFromText
      ? 'Whole sentences are best, or lists such as “atom: the smallest part of an element”.'
      : 'Try a single subject, such as “Chemistry”, or paste a text to learn.',
  )
}
