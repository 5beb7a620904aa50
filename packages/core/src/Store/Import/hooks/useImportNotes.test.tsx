import { createAPIResponse } from '@core/API/createAPIResponse'
import { SyncStorage } from '@core/Storage/SyncStorage'
import { bulkCreateNoteAction } from '@core/Store/Notes/NotesActions'
import { buildNote } from '@core/Testing/Builders/buildNote'
import { recordAlerts } from '@core/Testing/recordAlerts'
import { renderHookWithStore } from '@core/Testing/renderHookWithStore'
import { act } from '@testing-library/react-native'
import { ImportAPI } from '../ImportAPI'
import { useImportNotes } from './useImportNotes'

const alerts = recordAlerts()
beforeAll(() => SyncStorage.init())
afterAll(() => alerts.disconnect())

const createOrder = (notesCount: number, totalCardsCount: number) => ({
  notes: Array.from({ length: notesCount }, () => ({ front_side: 'Hund', back_side: 'dog' })),
  deckName: '',
  existingDeck: { deckId: 7, totalCardsCount },
  onSuccess: jest.fn(),
})

test('an import into a deck runs from the first tap until the service has the notes', async () => {
  const newest = Promise.withResolvers<Awaited<ReturnType<typeof ImportAPI.getNewestNotes>>>()
  jest.spyOn(ImportAPI, 'getNewestNotes').mockReturnValue(newest.promise)
  const { getResult, actions } = await renderHookWithStore(useImportNotes)
  const order = createOrder(2980, 20)
  await act(() => getResult().importNotes(order))
  expect(getResult().isImporting).toBe(true)

  await act(() => newest.resolve({ response: createAPIResponse([buildNote({ id: '5' })]) }))
  const getSent = () => actions.filter(bulkCreateNoteAction.match).at(-1)?.payload
  expect([getSent()?.notes.length, getResult().isImporting]).toEqual([2980, true])

  // The notes have arrived, but not the answer: at the next try, the newest one is from this import.
  jest.mocked(ImportAPI.getNewestNotes).mockResolvedValue({
    response: createAPIResponse([buildNote({ id: '2985' })]),
  })
  await act(() => getSent()?.onComplete(new Error('Lost')))
  await act(() => getResult().importNotes(order))
  await act(() => getSent()?.onComplete())
  expect(order.onSuccess).toHaveBeenCalledWith({ deckId: 7, notesCount: 2980, lastNoteId: '5' })
  expect(getResult().isImporting).toBe(false)
})

test('after an import that has failed, discarding another one leaves the notes that came between them', async () => {
  const newest = jest.spyOn(ImportAPI, 'getNewestNotes')
  const { getResult, actions } = await renderHookWithStore(useImportNotes)
  const other = createOrder(3, 20)
  for (const [id, order, error] of [
    ['5', createOrder(2, 20), new Error('Refused')],
    ['8', other, undefined],
  ] as const) {
    newest.mockResolvedValue({ response: createAPIResponse([buildNote({ id })]) })
    await act(() => getResult().importNotes(order))
    await act(() => actions.filter(bulkCreateNoteAction.match).at(-1)?.payload.onComplete(error))
  }
  expect(other.onSuccess).toHaveBeenCalledWith({ deckId: 7, notesCount: 3, lastNoteId: '8' })
})

test.each([
  ['a deck that would become too large', createOrder(2990, 20), /create a new deck/],
  ['a new deck that would be too large', { ...createOrder(3001, 0), existingDeck: undefined }, /in parts/],
])('nothing is sent to %s', async (_, order, advice) => {
  const { getResult, actions } = await renderHookWithStore(useImportNotes)
  await act(() => getResult().importNotes(order))
  expect(actions).toEqual([])
  expect(alerts.shown.at(-1)?.[1]).toMatchObject({
    title: 'Cards limit reached',
    body: expect.stringMatching(advice),
  })
})
