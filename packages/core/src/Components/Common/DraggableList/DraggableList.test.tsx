import { renderWithStore } from '@core/Testing/renderWithStore'
import { fireEvent, screen } from '@testing-library/react-native'
import { Pressable, Text } from 'react-native'
import { DraggableList } from './DraggableList'

const getKey = (name: string) => name

test('the list scrolls again after a long press that moved no row', async () => {
  await renderWithStore(
    <DraggableList
      items={['Physics', 'Latin']}
      keyExtractor={getKey}
      isEnabledByRows
      headerComponent={<Text>Decks</Text>}
      renderItem={({ item, onDragging }) => (
        <Pressable onLongPress={onDragging}>
          <Text>{item}</Text>
        </Pressable>
      )}
    />,
  )
  const checkScrolls = () => {
    let view = screen.getByText('Decks').parent
    while (view && view.props.scrollEnabled === undefined) view = view.parent
    return view?.props.scrollEnabled
  }
  await fireEvent(screen.getByText('Latin'), 'longPress')
  expect(checkScrolls()).toBe(false)
  await fireEvent(screen.getByText('Latin'), 'touchEnd', { nativeEvent: { touches: [] } })
  expect(checkScrolls()).toBe(true)
})
