import { buildDeck } from '@core/Testing/Builders/buildDeck'
import { buildNote } from '@core/Testing/Builders/buildNote'
import { renderHook } from '@testing-library/react-native'
import { type UpdatePayload, useEditNote } from './useEditNote'

const FIELDS = [{ id: 'front', title: 'Front', isRequired: true }]

test.each([true, false])('a saved note closes its editor, unless its writer has left: %s', async isOpen => {
  const onClose = jest.fn()
  const sent: UpdatePayload[] = []
  const options = {
    data: buildNote(),
    deck: buildDeck(),
    updateData: (payload: UpdatePayload) => sent.push(payload),
    deleteData: () => undefined,
    onClose,
  }
  const { result, unmount } = await renderHook(() => useEditNote(options, FIELDS))
  result.current.save()
  if (!isOpen) await unmount()
  sent[0]?.onComplete({})
  expect(onClose).toHaveBeenCalledTimes(isOpen ? 1 : 0)
})
