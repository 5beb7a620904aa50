import { fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { Button } from '../Buttons/Button/Button'
import { IconButton } from '../Buttons/IconButton/IconButton'
import { THEME_LIGHT_COLORS } from '../Tokens/ThemeColors/light'
import { Form } from './Form'
import { TextInput } from './TextInput'

const getStyle = (testID: string) => StyleSheet.flatten(screen.getByTestId(testID).props.style)

test('the clear button comes and goes with the text', async () => {
  const onChangeText = jest.fn()
  await render(<TextInput title="Name" withClearButton defaultValue="Nora" onChangeText={onChangeText} />)
  await fireEvent.press(screen.getByLabelText('clear'))
  expect(onChangeText).toHaveBeenCalledWith('')
  expect(screen.queryByLabelText('clear')).toBeNull()

  await fireEvent.changeText(screen.getByTestId('text_input_Name'), 'N')
  expect(screen.getByLabelText('clear')).toBeTruthy()
})

test('the clear button follows the text of a controlled field', async () => {
  const { rerender } = await render(<TextInput withClearButton value="Nora" />)
  expect(screen.getByLabelText('clear')).toBeTruthy()
  await rerender(<TextInput withClearButton value="" />)
  expect(screen.queryByLabelText('clear')).toBeNull()
})

test.each([
  ['a button', (isLoading: boolean) => <Button title="Save" isLoading={isLoading} />],
  ['a button with an icon', (isLoading: boolean) => <IconButton isLoading={isLoading} />],
])('a field takes no text while %s of its form waits for an answer', async (_, renderButton) => {
  const createForm = (isLoading: boolean) => (
    <Form>
      <TextInput testID="name" />
      {renderButton(isLoading)}
    </Form>
  )
  const { rerender } = await render(createForm(true))
  expect(screen.getByTestId('text_input_name').props.editable).toBe(false)
  await rerender(createForm(false))
  expect(screen.getByTestId('text_input_name').props.editable).toBe(true)
})

test('a password can be shown while its field has the focus', async () => {
  await render(<TextInput testID="password" secureTextEntry withClearButton defaultValue="secret" />)
  const field = screen.getByTestId('text_input_password')
  expect(screen.queryByLabelText('show password')).toBeNull()

  await fireEvent(field, 'focus')
  expect(screen.queryByLabelText('clear')).toBeNull()
  await fireEvent.press(screen.getByLabelText('show password'))
  expect(screen.getByTestId('text_input_password').props.secureTextEntry).toBe(false)
  await fireEvent.press(screen.getByLabelText('hide password'))
  expect(screen.getByTestId('text_input_password').props.secureTextEntry).toBe(true)
})

test('a default text that is too long is cut, and the counter counts the rest', async () => {
  await render(
    <TextInput testID="bio" maxLength={64} shouldShowLengthCounter defaultValue={'x'.repeat(70)} />,
  )
  expect(screen.getByText('64/64')).toBeTruthy()
  expect(screen.getByTestId('text_input_bio').props.defaultValue).toHaveLength(64)
})

test('a field of many lines grows with its text and never shrinks below its height', async () => {
  await render(<TextInput testID="notes" multiline height={200} />)
  const grow = (height: number) =>
    fireEvent(screen.getByTestId('text_input_notes'), 'contentSizeChange', {
      nativeEvent: { contentSize: { width: 300, height } },
    })
  await grow(320)
  expect(getStyle('text_input_notes').height).toBe(320)
  await grow(40)
  expect(getStyle('text_input_notes').height).toBe(200)
})

test('an error is shown and colours the border until it is gone', async () => {
  const { rerender } = await render(<TextInput testID="name" errorMessage="Taken" />)
  expect(screen.getByText('Taken')).toBeTruthy()
  expect(getStyle('text_input_name').borderColor).toBe(THEME_LIGHT_COLORS.system.error)
  await rerender(<TextInput testID="name" errorMessage="" />)
  expect(getStyle('text_input_name').borderColor).toBe(THEME_LIGHT_COLORS.system.transparent)
})

function NameField({ onSave }: { onSave: (name: string) => void }) {
  const [name, setName] = useState('Bilogy')
  return <TextInput testID="name" value={name} onChangeText={setName} onSubmitEditing={() => onSave(name)} />
}

test('the return key hands over the word as the phone corrects it right after', async () => {
  const save = jest.fn()
  await render(<NameField onSave={save} />)
  const field = screen.getByTestId('text_input_name')
  await fireEvent(field, 'submitEditing')
  await fireEvent.changeText(field, 'Biology')
  await waitFor(() => expect(save.mock.calls).toEqual([['Biology']]))
})
