import { fetchInternalAuthorized } from '@core/API/fetchInternal'
import { withBody } from '@core/API/withBody'
import type { DeckId } from '@core/Models/Deck'
import { type Infer, number, object, string, type } from 'superstruct'

const GET = { method: 'GET' } as const

export const ExportDeckAsCsvAPIResponseSchema = object({ id: number(), state: string(), file: string() })
export type CsvExport = Infer<typeof ExportDeckAsCsvAPIResponseSchema>
export const ExportDeckStatusAPIResponseSchema = type({ id: number(), state: string(), file: string() })
export const ExportDeckAsOFCAPIResponseSchema = object({ deck_export_id: number() })

/** Requests to export decks, by e-mail or as a download. */
export const ExportAPI = {
  exportDeckAsOFC: (deck_id: DeckId, email: string, include_progress: boolean) =>
    fetchInternalAuthorized({
      path: 'deck_exports',
      requestInit: withBody('POST', { email, deck_id, include_progress }),
      schema: ExportDeckAsOFCAPIResponseSchema,
      shouldShowAlertIfFailed: true,
    }),

  exportDeckAsCsv: (deckId: DeckId) =>
    fetchInternalAuthorized({
      path: `deck_exports/csv/${deckId}`,
      requestInit: GET,
      schema: ExportDeckAsCsvAPIResponseSchema,
      shouldShowAlertIfFailed: true,
    }),

  getExportDeckStatus: (id: number) =>
    fetchInternalAuthorized({
      path: `deck_exports/${id}`,
      requestInit: GET,
      schema: ExportDeckStatusAPIResponseSchema,
    }),
}
