import type { FolderId } from '@core/Models/Deck'
import type { ValueOf } from '@core/Models/enumOf'

export const UploadDeckFailReason = { tooBig: 'tooBig', unknown: 'unknown' } as const
export type UploadDeckFailReason = ValueOf<typeof UploadDeckFailReason>

/** The file as picked or dropped. */
export type DeckFile = { uri: string; name: string; size?: number }

/** A deck file during its upload. A failed one stays until the user retries or removes it. */
export type UploadingDeck = {
  /** A unique number for each upload. */
  jobId: number
  file: DeckFile
  fileName: string
  folderId?: FolderId
  /** Where in the app the upload started. */
  location: string
  /** From 0 to 1. */
  progress: number
  failure?: { reason: UploadDeckFailReason; customMessage?: string }
}
