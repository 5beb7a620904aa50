import { SyncStorage } from '@core/Storage/SyncStorage'
import { buildHierarchyDeck, buildHierarchyFolder } from '@core/Testing/Builders/buildHierarchy'
import { renderWithStore } from '@core/Testing/renderWithStore'
import { fireEvent, screen } from '@testing-library/react-native'
import { SelectDeckView } from './SelectDeckView'

beforeAll(() => SyncStorage.init())

test('where notes go, a press unfolds a folder, and one without decks is no choice', async () => {
  const lightHierarchy = {
    folders: [
      buildHierarchyFolder({ id: 1, name: 'Empty' }),
      buildHierarchyFolder({
        id: 2,
        name: 'School',
        decks: [buildHierarchyDeck({ id: 3, name: 'Physics' })],
      }),
    ],
    decks: [],
  }
  await renderWithStore(
    <SelectDeckView mode="duplicate_note" shouldDisableFolderSelection onSubmit={jest.fn()} />,
    {
      state: { decks: { lightHierarchy } },
    },
  )
  expect(screen.getByLabelText('hierarchy_cell_Empty')).toBeDisabled()

  await fireEvent.press(screen.getByLabelText('hierarchy_cell_School'))
  expect(screen.getByLabelText('hierarchy_cell_Physics')).toBeEnabled()
})
