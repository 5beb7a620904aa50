import { signUpEmailAction } from '@core/Store/Auth/AuthActions'
import { renderWithStore } from '@core/Testing/renderWithStore'
import { act, fireEvent, screen } from '@testing-library/react-native'
import { SignUpEmail } from './SignUpEmail'

test('a second Enter does not ask for the same account again', async () => {
  const { actions } = await renderWithStore(<SignUpEmail />)
  const field = screen.getByTestId('text_input_password_confirmation')
  const submit = () => act(() => fireEvent(field, 'submitEditing'))
  const getRequests = () => actions.filter(signUpEmailAction.match)

  await submit()
  await submit()
  expect(getRequests()).toHaveLength(1)

  // After a refusal the user may try again.
  await act(() => getRequests()[0]?.payload.onComplete(new Error('taken')))
  await submit()
  expect(getRequests()).toHaveLength(2)
})
