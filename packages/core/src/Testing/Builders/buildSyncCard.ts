import type { SyncCard } from '@core/Store/Offline/offlineSchemas'
import { buildCard } from './buildCard'

/** A new card of deck 1, as in a download. */
export function buildSyncCard(overrides: Partial<SyncCard> = {}): SyncCard {
  const { noteCardsCount: _, ...card } = buildCard()
  return {
    ...card,
    id: '1',
    rootDeckId: 1,
    algorithmType: 'spacedRepetition',
    answerButtons: [{ type: 'good', repeat: '15 min' }],
    attachmentsUrls: [],
    ...overrides,
  }
}
