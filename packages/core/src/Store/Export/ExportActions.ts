import type { DeckId } from '@core/Models/Deck'
import type { OnError, OnResult } from '@core/Store/Utils/Completion'
import { createAction } from '@reduxjs/toolkit'
import type { CsvExport } from './ExportAPI'

export const exportDeckAsOFCAction = createAction<{
  deckId: DeckId
  email: string
  shouldIncludeProgress: boolean
  onComplete: OnError
}>('decks/exportDeckAsOFC')
export const getExportDeckStatusAction = createAction<{ deckId: DeckId; onComplete: OnError }>(
  'decks/getExportDeckStatus',
)
export const exportDeckAsCsvAction = createAction<{ deckId: DeckId; onComplete: OnResult<CsvExport> }>(
  'decks/exportDeckAsCsv',
)
export const exportDeckAsOFCSucceededAction = createAction('decks/exportDeckAsOFCSucceeded')
export const exportDeckAsOFCFailedAction = createAction('decks/exportDeckAsOFCFailed')
export const getExportDeckStatusSucceededAction = createAction('decks/getExportDeckStatusSucceeded')
export const getExportDeckStatusFailedAction = createAction('decks/getExportDeckStatusFailed')
export const exportDeckAsCsvSucceededAction = createAction('decks/exportDeckAsCsvSucceeded')
export const exportDeckAsCsvFailedAction = createAction('decks/exportDeckAsCsvFailed')
