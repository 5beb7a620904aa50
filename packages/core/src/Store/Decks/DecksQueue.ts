import { createTurns } from '@core/Utils/createTurns'

/**
 * Requests about decks, and changes of folders, run one after another. An answer is therefore never older than a change
 * that the store already contains.
 */
export const DECKS_QUEUE = createTurns()
