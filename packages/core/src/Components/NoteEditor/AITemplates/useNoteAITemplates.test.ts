import { SyncStorage } from '@core/Storage/SyncStorage'
import { renderHookWithStore } from '@core/Testing/renderHookWithStore'
import { act } from '@testing-library/react-native'
import { NoteForm } from '../Form/NoteForm'
import { useNoteAITemplates } from './useNoteAITemplates'

beforeAll(() => SyncStorage.init())

test('the templates are introduced once, not again for each card of a picture', async () => {
  const form = new NoteForm({ fields: {}, attachments: {}, isReverseModeEnabled: false })
  const { getResult } = await renderHookWithStore(
    () => [useNoteAITemplates(form, { group: 1 }), useNoteAITemplates(form, { group: 2 })],
    { state: { auth: { experiments: { rte_ai_improvements_1: 'test_builder' } } } },
  )
  const getIntroductions = () =>
    getResult().map(({ toolbarProps }) => toolbarProps.onRequestShowAITemplatesTutorial)

  expect(getIntroductions()).toEqual([expect.any(Function), expect.any(Function)])
  await act(() => getIntroductions()[0]?.())
  expect(getIntroductions()).toEqual([undefined, undefined])
})
