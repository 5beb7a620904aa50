import { buildHierarchyDeck } from '@core/Testing/Builders/buildHierarchy'
import { renderWithStore } from '@core/Testing/renderWithStore'
import { fireEvent, screen, within } from '@testing-library/react-native'
import { HierarchyCell } from './HierarchyCell'

test('the button that unfolds a deck is beside its row, where screen readers of iPhones reach it', async () => {
  const deck = buildHierarchyDeck({ id: 1, name: 'Physics' })
  const row = { deck, rootDeckId: 1, nestingLevel: 0, hasChildren: true, collapseState: 'collapsed' } as const
  const [onPress, onExpand] = [jest.fn(), jest.fn()]
  await renderWithStore(
    <HierarchyCell hierarchyRenderable={row} onPress={onPress} onExpand={onExpand} onCollapse={jest.fn()} />,
  )
  const pressable = screen.getByLabelText('hierarchy_cell_Physics')
  expect(within(pressable).queryAllByRole('button')).toEqual([])

  await fireEvent.press(screen.getByRole('button', { name: 'Physics' }))
  expect(onExpand).toHaveBeenCalledWith(row)
  expect(onPress).not.toHaveBeenCalled()
})
