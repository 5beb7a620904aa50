import type { FolderId } from '@core/Models/Deck'
import type { ValueOf } from '@core/Models/enumOf'

export const UploadDeckFailReason = { tooBig: 'tooBig', unknown: 'unknown' } as const
export type UploadDeckFailReason = ValueOf<typeof UploadDeckFailReason>

/** A deck file on its way to the service. It stays after a failure, until it is tried again or taken away. */
export type UploadingDeck = {
  jobId: number
  file: { uri: string }
  fileName: string
  folderId?: FolderId
  /** Where in the app the upload was started. */
  location: string
  /** From 0 to 1. */
  progress: number
  failure?: { reason: UploadDeckFailReason; customMessage?: string }
}
