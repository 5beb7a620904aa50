import type { Deck } from '@core/Models/Deck'
import { DeckCollaborationRole, DeckCollaborationState } from '@core/Models/DeckEnums'
import { SyncStorage } from '@core/Storage/SyncStorage'
import { freezeNotesAction } from '@core/Store/Notes/NotesActions'
import { buildDeck } from '@core/Testing/Builders/buildDeck'
import { buildNote } from '@core/Testing/Builders/buildNote'
import { recordAlerts } from '@core/Testing/recordAlerts'
import { renderWithStore } from '@core/Testing/renderWithStore'
import { act } from '@testing-library/react-native'
import type { NotesListState } from '../Store/createNotesListStore'
import { NotesListStoreProvider, useNotesListStore } from '../Store/NotesListStore'
import { useSelectActions } from './useSelectActions'

const alerts = recordAlerts()
beforeAll(() => SyncStorage.init())
afterAll(() => alerts.disconnect())

const notes = [buildNote({ id: 'a' }), buildNote({ id: 'b' })]

type BarState = { items: ReturnType<typeof useSelectActions>; list?: NotesListState }

function Bar({ deck, state }: { deck: Deck; state: BarState }) {
  state.list = useNotesListStore(list => list)
  state.items = useSelectActions({
    deck,
    shownNotes: notes,
    onFreezeUnfreezeComplete: () => {},
    onReverseUnreverseComplete: () => {},
  })
  return null
}

async function openBar(deck: Deck) {
  const state: BarState = { items: [] }
  const { actions } = await renderWithStore(
    <NotesListStoreProvider>
      <Bar deck={deck} state={state} />
    </NotesListStoreProvider>,
  )
  await act(() => state.list?.selectAllNotes(notes))
  return { state, actions }
}

it.each([
  [DeckCollaborationRole.owner, ['Freeze', 'Move', 'Reverse', 'Duplicate', 'Delete']],
  [DeckCollaborationRole.editor, ['Freeze', 'Reverse', 'Duplicate', 'Delete']],
  [DeckCollaborationRole.viewer, ['Freeze']],
])('what a %s can do to selected notes', async (role, expected) => {
  const collaboration = { count: 2, role, state: DeckCollaborationState.active }
  const { state } = await openBar(buildDeck({ collaboration }))
  const enabled = state.items.filter(({ isDisabled }) => !isDisabled)
  expect(enabled.map(({ title }) => title)).toEqual(expected)
})

test('when the connection goes while notes are frozen, they stay selected for another try', async () => {
  const { state, actions } = await openBar(buildDeck())
  state.items[0]?.onPress?.()
  const [action] = actions.filter(freezeNotesAction.match)
  await act(() => action?.payload.onComplete(new Error('No connection')))
  expect(alerts.shown.at(-1)?.[0]).toBe('showError')
  expect(state.list?.selectedNotes.noteIds).toEqual(['a', 'b'])

  await act(() => action?.payload.onComplete())
  expect(state.list?.selectedNotes.isSelectionActive).toBe(false)
})
