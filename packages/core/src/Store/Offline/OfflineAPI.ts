import { fetchInternalAuthorized } from '@core/API/fetchInternal'
import { withBody } from '@core/API/withBody'
import type { DeckId } from '@core/Models/Deck'
import type { ReviewLog } from './Database/reviewLogs'
import { SyncPullResponseSchema } from './offlineSchemas'

/** The cards of a deck come down, and the grades given without a connection go up. */
export const OfflineAPI = {
  /**
   * Without `force` never repeated by itself: the service tells each change once, and would have nothing new the second
   * time.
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
      requestInit: withBody('POST', {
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
    }),
}
