import { fetchInternalAuthorized } from '@core/API/fetchInternal'
import { createOwnHeaders } from '@core/API/requestId'
import { withBody } from '@core/API/withBody'
import type { DeckId } from '@core/Models/Deck'
import type { ReviewLog } from './Database/reviewLogs'
import { SyncPullResponseSchema } from './offlineSchemas'

/** Requests to download a deck's cards and to send offline grades. */
export const OfflineAPI = {
  /**
   * Not retried automatically without `force`: the service sends each change only once, so the second answer would be
   * empty.
   */
  pull: (deckId: DeckId, force: boolean) =>
    fetchInternalAuthorized({
      path: `offline/sync?deck_id=${deckId}&force=${force}`,
      requestInit: { method: 'GET' },
      schema: SyncPullResponseSchema,
      config: force ? undefined : { retries: 0 },
    }),

  push: (logs: readonly ReviewLog[]) =>
    fetchInternalAuthorized({
      path: 'offline/sync',
      requestInit: {
        ...withBody('POST', {
          changes: {
            reviewed: logs.map(log => ({
              created_at: log.created_at,
              deck_id: log.deckId,
              card_id: log.cardId,
              answer: log.answer,
              review_duration_ms: log.review_duration_ms,
            })),
          },
        }),
        headers: createOwnHeaders(),
      },
    }),
}
