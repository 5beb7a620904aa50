import { createAction } from '@reduxjs/toolkit'

/** Loads the deck list, or just the named decks. */
export const loadDecksAction = createAction<
  { ids?: number[]; folderId?: number; onComplete?: (error?: Error) => void } | undefined
>('decks/loadDecks')
