import type { UnknownAction } from '@reduxjs/toolkit'
import { buffers, type Channel, channel } from 'redux-saga'
import type { uploadDeckAction } from './ImportActions'
import type { UploadingDeck } from './UploadingDeck'

/** Actions of a running upload. Its progress is reported from outside the coroutines. */
export const UPLOAD_DECK_CHANNEL = channel<UnknownAction>(buffers.expanding())

/** The transfer of deck files, which the import of decks hands in. */
export type DeckUploads = {
  /** Runs until the file has arrived, failed or been cancelled, and reports through the upload actions. */
  performUploadDeck: (
    action: ReturnType<typeof uploadDeckAction>,
    progress: Channel<UnknownAction>,
  ) => Generator
  performCancelUploadDeck: (jobId: UploadingDeck['jobId']) => void
}

let deckUploads: DeckUploads | undefined

export function setDeckUploads(uploads: DeckUploads) {
  deckUploads = uploads
}

export function getDeckUploads(): DeckUploads {
  if (!deckUploads) throw new Error('Deck files need setDeckUploads to be called first')
  return deckUploads
}
