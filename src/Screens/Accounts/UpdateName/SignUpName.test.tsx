import { pressReturn } from '@core/Testing/pressReturn'
import { fireEvent, render, screen } from '@testing-library/react-native'
import { SignUpName } from './SignUpName'

jest.mock('@core/Platform/Flags', () => ({ ...jest.requireActual('@core/Platform/Flags'), IS_ANDROID: true }))

test('Android keeps the user name as it is typed, and the account gets small letters', async () => {
  const onContinue = jest.fn()
  await render(
    <SignUpName currentName="Ada" currentUsername="user1" isLoading={false} onContinue={onContinue} />,
  )
  const field = screen.getByDisplayValue('user1')
  await fireEvent.changeText(field, 'Ada.L')
  expect(field.props.value).toBeUndefined()
  await pressReturn(field)
  expect(onContinue).toHaveBeenCalledWith('Ada', 'ada.l')
})
