import { createAPIResponse } from '@core/API/createAPIResponse'
import { aiStreamResetAction } from '@core/Store/Notes/NotesSlice'
import { buildNote } from '@core/Testing/Builders/buildNote'
import { renderHookWithStore } from '@core/Testing/renderHookWithStore'
import { act } from '@testing-library/react-native'
import { ImportAPI } from '../ImportAPI'
import { useLoadImportedNotes } from './useLoadImportedNotes'

test('notes of a discarded import do not appear in the next review', async () => {
  const newest = Promise.withResolvers<Awaited<ReturnType<typeof ImportAPI.getNewestNotes>>>()
  jest.spyOn(ImportAPI, 'getNewestNotes').mockReturnValue(newest.promise)
  const { store, unmount } = await renderHookWithStore(() =>
    useLoadImportedNotes({ deckId: 7, notesCount: 1 }),
  )
  await unmount()
  store.dispatch(aiStreamResetAction('generation'))
  await act(() => newest.resolve({ response: createAPIResponse([buildNote({ source: 'imported' })]) }))

  expect(store.getState()).toMatchObject({ notes: { reviewedStreamId: 'generation', aiStreamNotes: [] } })
})
