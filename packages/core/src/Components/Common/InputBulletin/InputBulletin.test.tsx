import { pressReturn } from '@core/Testing/pressReturn'
import { renderWithStore } from '@core/Testing/renderWithStore'
import { act, fireEvent, screen } from '@testing-library/react-native'
import { type ComponentRef, createRef } from 'react'
import { InputBulletin } from './InputBulletin'

test('the return key saves once, however often it is pressed, also while the last text is being saved', async () => {
  const sheet = createRef<ComponentRef<typeof InputBulletin>>()
  const save = jest.fn(() => sheet.current?.hide())
  await renderWithStore(<InputBulletin ref={sheet} placeholder="Topic" isLoading onSave={save} />)
  await act(async () => sheet.current?.show())

  const field = screen.getByPlaceholderText('Topic')
  expect(field.props.editable).toBe(true)
  await pressReturn(field)
  await fireEvent.changeText(field, ' Bees ')
  await pressReturn(field)
  await pressReturn(field)
  expect(save.mock.calls).toEqual([[' Bees ']])
})
