import { act, fireEvent } from '@testing-library/react-native'

/** The return key of a phone's keyboard, until its field has heard of it. */
export async function pressReturn(field: Parameters<typeof fireEvent>[0]) {
  await fireEvent(field, 'submitEditing')
  await act(() => new Promise(resolve => setTimeout(resolve, 25)))
}
