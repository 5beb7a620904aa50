import type { DeckId, FolderId } from '@core/Models/Deck'
import type { DeckState } from '@core/Models/DeckEnums'

/** A job that the service runs on a deck. There is one record for each deck. */
export type PollingDeckState = {
  deckId: DeckId
  /** The kind of job. */
  state: DeckState
  folderId?: FolderId
  /** Cards or notes that the job is about. */
  totalCount?: number
  /** For "notes_moving". */
  processedCount?: number
  /** For "notes_moving": the name of the deck that the notes go to. */
  destinationDeckName?: string
  /** For "bulk_reversing": true when the job takes reversed cards away. */
  areAllNotesReversed?: boolean
  /** For "ai_notes_generation". */
  streamId?: string
  /** Why it has ended early. */
  failure?: { title: string; body: string }
}

/** Tells how many cards have come in. It goes when they are discarded. */
export const NEW_CARDS_TOAST_ID = 'new_cards'

/** The outcome of a finished generation, until a screen has shown it. */
export type PendingAiStreamToast = { deckId: DeckId; count: number }
