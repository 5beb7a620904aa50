import type { FolderId } from '@core/Models/Deck'
import type { ValueOf } from '@core/Models/enumOf'

export const UploadDeckFailReason = { tooBig: 'tooBig', unknown: 'unknown' } as const
export type UploadDeckFailReason = ValueOf<typeof UploadDeckFailReason>

/** As it was picked or dropped. */
export type DeckFile = { uri: string; name: string; size?: number }

/** A deck file on its way to the service. It stays after a failure, until it is tried again or taken away. */
export type UploadingDeck = {
  /** A number of its own for each upload, from its start on. */
  jobId: number
  file: DeckFile
  fileName: string
  folderId?: FolderId
  /** Where in the app the upload was started. */
  location: string
  /** From 0 to 1. */
  progress: number
  failure?: { reason: UploadDeckFailReason; customMessage?: string }
}
