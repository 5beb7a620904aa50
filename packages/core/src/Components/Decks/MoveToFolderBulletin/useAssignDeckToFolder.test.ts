import { DeckCollaborationRole, DeckCollaborationState } from '@core/Models/DeckEnums'
import { assignDecksToFolderAction } from '@core/Store/Folders/FoldersActions'
import { buildHierarchyDeck } from '@core/Testing/Builders/buildHierarchy'
import { recordAlerts } from '@core/Testing/recordAlerts'
import { renderHookWithStore } from '@core/Testing/renderHookWithStore'
import { act } from '@testing-library/react-native'
import { useAssignDeckToFolder } from './useAssignDeckToFolder'

const share = (count: number) => ({
  collaboration: { count, role: DeckCollaborationRole.owner, state: DeckCollaborationState.active },
})
const nest = (id: number, name: string) =>
  buildHierarchyDeck({ id, name, isRootDeck: false, rootDeckId: 1, ...share(30) })
const decks = [
  buildHierarchyDeck({ id: 1, children: [nest(2, 'Cells'), nest(3, 'Bones')], ...share(30) }),
  buildHierarchyDeck({ id: 4 }),
]

test('decks leave a shared one for a folder only after a question that names what others lose', async () => {
  const { shown, disconnect } = recordAlerts()
  const { actions, getResult } = await renderHookWithStore(useAssignDeckToFolder, {
    state: { decks: { lightHierarchy: { folders: [], decks } } },
  })
  const move = (deckIds: number[]) =>
    act(() => getResult().assignDeckToFolder({ folderId: 7, deckIds, onSuccess: () => undefined }))
  const getMoves = () => actions.filter(assignDecksToFolderAction.match).map(({ payload }) => payload.deckIds)

  // With the whole shared deck, its members keep what is nested in it.
  await move([1, 4])
  expect([shown, getMoves()]).toEqual([[], [[1, 4]]])

  await move([4, 2])
  const body = 'Cells\n30 people will lose access to the deck and their progress'
  expect([shown, getMoves()]).toMatchObject([[['confirm', { body }]], [[1, 4]]])
  await act(() => Reflect.get(Object(shown[0]?.[1]), 'submit').onPress())
  expect(getMoves()).toEqual([
    [1, 4],
    [4, 2],
  ])
  disconnect()
})
