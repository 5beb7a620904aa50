import type { Deck } from '@core/Models/Deck'
import { DeckState } from '@core/Models/DeckEnums'
import type { PollingDeckState } from '@core/Store/Decks/PollingDeckState'

export type NotesProcessingData = { processedNotesCount: number; totalProcessingNotesCount: number }

/** The progress of the service's current job on a deck's notes. Undefined without a job and before its first report. */
export function getNotesProcessingData(
  deck: Deck,
  pollingDeckStates: readonly PollingDeckState[],
): NotesProcessingData | undefined {
  const counters = {
    [DeckState.notesImporting]: deck.notesImportCounters,
    [DeckState.cloning]: deck.notesImportCounters,
    [DeckState.duplicating]: deck.notesDuplicatingCounters,
    [DeckState.bulkReversing]: deck.notesReverseCounters,
  }
  const job = Object.entries(counters).find(([state]) => state === deck.state)?.[1]
  if (job) return { processedNotesCount: job.processed, totalProcessingNotesCount: job.total }
  if (deck.state !== DeckState.notesMoving) return undefined

  const move = pollingDeckStates.find(({ deckId, state }) => deckId === deck.id && state === deck.state)
  return (
    move && {
      processedNotesCount: move.processedCount ?? 0,
      totalProcessingNotesCount: move.totalCount ?? 0,
    }
  )
}
