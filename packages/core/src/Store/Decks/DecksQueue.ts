import PQueue from 'p-queue'

/**
 * Requests about decks, and changes of folders, reach the service one after the other. So an answer never tells of
 * a deck as it was before a change that the store already holds.
 */
export const DECKS_QUEUE = new PQueue({ concurrency: 1 })
