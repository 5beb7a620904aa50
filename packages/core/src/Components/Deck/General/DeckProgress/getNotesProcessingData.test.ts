import type { SpacedRepetitionDeck } from '@core/Models/Deck'
import { DeckState } from '@core/Models/DeckEnums'
import { buildDeck } from '@core/Testing/Builders/buildDeck'
import { getNotesProcessingData } from './getNotesProcessingData'

const counters = { total: 9, processed: 4 }
const move = { deckId: 1, state: DeckState.notesMoving, totalCount: 7 }

it.each<[string, Partial<SpacedRepetitionDeck>, string]>([
  ['no job', { notesImportCounters: counters }, 'nothing'],
  ['an import', { state: DeckState.notesImporting, notesImportCounters: counters }, '4/9'],
  ['a copy', { state: DeckState.duplicating, notesDuplicatingCounters: counters }, '4/9'],
  ['a job that has not reported its progress', { state: DeckState.bulkReversing }, 'nothing'],
  ['a move that has just begun', { state: DeckState.notesMoving }, '0/7'],
  ['a move of another device', { id: 2, state: DeckState.notesMoving }, 'nothing'],
])('%s', (_, deck, expected) => {
  const data = getNotesProcessingData(buildDeck(deck), [move])
  expect(data ? `${data.processedNotesCount}/${data.totalProcessingNotesCount}` : 'nothing').toBe(expected)
})
