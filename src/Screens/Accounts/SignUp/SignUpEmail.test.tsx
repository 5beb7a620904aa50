import { NavigatorID } from '@app/App/Navigation/NavigatorScreens'
import { signUpEmailAction } from '@core/Store/Auth/AuthActions'
import { buildUser } from '@core/Testing/Builders/buildUser'
import { pressReturn } from '@core/Testing/pressReturn'
import { renderWithStore } from '@core/Testing/renderWithStore'
import { createStackNavigator } from '@react-navigation/stack'
import { act, screen } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import { Text } from 'react-native'
import { SignUpEmail } from './SignUpEmail'
import SignUpScreen from './SignUpScreen'

test('a second Enter does not ask for the same account again', async () => {
  const { actions } = await renderWithStore(<SignUpEmail />)
  const field = screen.getByTestId('text_input_password_confirmation')
  const submit = () => pressReturn(field)
  const getRequests = () => actions.filter(signUpEmailAction.match)

  await submit()
  await submit()
  expect(getRequests()).toHaveLength(1)

  // After an error the user can try again.
  await act(() => getRequests()[0]?.payload.onComplete(new Error('taken')))
  await submit()
  expect(getRequests()).toHaveLength(2)
})

test('a password manager fills in both fields at once', async () => {
  const { actions } = await renderWithStore(<SignUpEmail />)
  const [password, confirmation] = ['password', 'password_confirmation'].map(name =>
    screen.getByTestId(`text_input_${name}`),
  )
  await act(() => {
    password?.props.onChangeText('danube-1')
    confirmation?.props.onChangeText('danube-1')
  })
  await pressReturn(screen.getByTestId('text_input_password_confirmation'))
  expect(actions.find(signUpEmailAction.match)?.payload).toMatchObject({
    password: 'danube-1',
    passwordConfirmation: 'danube-1',
  })
})

const Stack = createStackNavigator()

test.each([
  ['newcomers are asked for their name', 'user1', 'UpdateName'],
  ['a user who had the account already is back in it', 'Ada', 'HomeRoot'],
])('%s', async (_, name, destination) => {
  const { actions } = await renderWithStore(
    <Stack.Navigator id={NavigatorID.Home} screenOptions={{ animation: 'none' }}>
      <Stack.Screen name="SignUpEmail" component={SignUpScreen as ComponentType} />
      <Stack.Screen name="UpdateName">{() => <Text>UpdateName</Text>}</Stack.Screen>
      <Stack.Screen name="HomeRoot">{() => <Text>HomeRoot</Text>}</Stack.Screen>
    </Stack.Navigator>,
    { state: { auth: { user: buildUser({ name, username: 'user1', provider: 'email' }) } } },
  )
  await pressReturn(screen.getByTestId('text_input_password_confirmation'))
  await act(() => actions.find(signUpEmailAction.match)?.payload.onComplete())
  expect(await screen.findAllByText(destination)).not.toHaveLength(0)
  expect(screen.queryByTestId('text_input_password_confirmation')).toBeNull()
})
