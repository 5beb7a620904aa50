import { fetchInternalAuthorized } from '@core/API/fetchInternal'
import { withBody } from '@core/API/withBody'
import type { DeckId } from '@core/Models/Deck'
import { type DeckRevisionId, DeckRevisionSchema } from '@core/Models/PublicDeck'

const GET = { method: 'GET' } as const
const POST = { method: 'POST' } as const

/** Requests to publish decks in the library and to report them. */
export const DeckPublishingAPI = {
  reportDeck: (deckId: DeckId, report_text: string) =>
    fetchInternalAuthorized({
      path: `decks/${deckId}/report`,
      requestInit: withBody('POST', { report_text }),
      shouldShowAlertIfFailed: true,
    }),

  publishDeck: (deckId: DeckId, name: string, description: string) =>
    fetchInternalAuthorized({
      path: `decks/${deckId}/publish`,
      requestInit: withBody('POST', { name, description }),
      shouldShowAlertIfFailed: true,
    }),

  unpublishDeck: (deckRevisionId: DeckRevisionId) =>
    fetchInternalAuthorized({
      path: `deck_revisions/${deckRevisionId}/unpublish`,
      requestInit: POST,
      shouldShowAlertIfFailed: true,
    }),

  getDeckRevision: (deckRevisionId: DeckRevisionId) =>
    fetchInternalAuthorized({
      path: `deck_revisions/${deckRevisionId}`,
      requestInit: GET,
      schema: DeckRevisionSchema,
      shouldShowAlertIfFailed: true,
    }),
}
