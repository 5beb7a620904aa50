import { createPath } from '@core/API/createPath'
import { fetchInternalAuthorized } from '@core/API/fetchInternal'
import { withBody } from '@core/API/withBody'
import type { CardProgressesMetadata } from '@core/Models/Card'
import type { DeckId } from '@core/Models/Deck'
import type { NoteId } from '@core/Models/Note'
import {
  CardProgressesMetadataAPIResponseSchema,
  CardProgressesReviewHistoryAPIResponseSchema,
} from './cardMetadataSchemas'

/** The reviews on one page. After a full page there may be another one. */
export const REVIEW_HISTORY_PAGE_LIMIT = 25

type CardProgressId = CardProgressesMetadata['id']

export const CardProgressesAPI = {
  /** One record for each card, in the order of the note's cards. */
  getMetadata: (noteId: NoteId, deckId: DeckId) =>
    fetchInternalAuthorized({
      path: createPath('card_progresses/metadata', { note_id: noteId, deck_id: deckId }),
      requestInit: { method: 'GET' },
      schema: CardProgressesMetadataAPIResponseSchema,
    }),

  /** Newest first. */
  getReviewHistory: (
    id: CardProgressId,
    deckId: DeckId,
    offset = 0,
    limit: number = REVIEW_HISTORY_PAGE_LIMIT,
  ) =>
    fetchInternalAuthorized({
      path: createPath('review_logs', { card_progress_id: id, deck_id: deckId, offset, limit }),
      requestInit: { method: 'GET' },
      schema: CardProgressesReviewHistoryAPIResponseSchema,
    }),

  resetProgress: (id: CardProgressId, deckId: DeckId) =>
    fetchInternalAuthorized({
      path: `card_progresses/${encodeURIComponent(id)}/reset`,
      requestInit: withBody('POST', { deck_id: deckId }),
    }),
}
