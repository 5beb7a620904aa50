import { fireEvent, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { DropTarget } from '.'
import type { DroppedFile } from './types'

jest.mock('expo', () => ({ requireNativeView: () => 'DropTarget' }))

const createFile = (name: string): DroppedFile => ({ uri: `file:///${name}`, name, type: '', size: 1 })

test('iPhones pass on dropped files of the accepted types, and reject all others', async () => {
  const onDrop = jest.fn()
  await render(
    <DropTarget extensions={['.png', '.jpg']} isEnabled onDrop={onDrop} renderHint={() => <Text>Here</Text>}>
      <Text>Field</Text>
    </DropTarget>,
  )
  const field = screen.getByText('Field')
  await fireEvent(field, 'hover', { nativeEvent: { isHovered: true } })
  expect(screen.getByText('Here')).toBeTruthy()
  await fireEvent(field, 'hover', { nativeEvent: { isHovered: false } })
  expect(screen.queryByText('Here')).toBeNull()

  const [photo, film] = [createFile('IMG_1.JPG'), createFile('png.mov')]
  await fireEvent(field, 'drop', { nativeEvent: { files: [film, photo] } })
  expect(onDrop).toHaveBeenCalledWith([photo], [{ codes: ['file-invalid-type'] }])
})
