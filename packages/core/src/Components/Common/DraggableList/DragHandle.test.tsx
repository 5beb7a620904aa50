import { renderWithStore } from '@core/Testing/renderWithStore'
import { fireEvent, screen } from '@testing-library/react-native'
import { DragHandle } from './DragHandle'

test('screen readers of phones offer to move a row, by names that people understand', async () => {
  const onMoveBy = jest.fn()
  await renderWithStore(<DragHandle title="Verbs" onMoveBy={onMoveBy} />)
  const handle = screen.getByLabelText('Verbs')
  const actions: { name: string; label: string }[] = handle.props.accessibilityActions
  expect(actions.map(({ label }) => label)).toEqual(['Move up', 'Move down'])
  for (const { name } of actions) {
    await fireEvent(handle, 'accessibilityAction', { nativeEvent: { actionName: name } })
  }
  expect(onMoveBy.mock.calls).toEqual([[-1], [1]])
})
