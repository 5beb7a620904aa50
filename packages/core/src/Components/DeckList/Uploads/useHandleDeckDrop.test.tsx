import { FileErrorCode } from '@core/Platform/DropTarget/types'
import { uploadDeckAction } from '@core/Store/Import/ImportActions'
import { recordAlerts } from '@core/Testing/recordAlerts'
import { renderWithStore } from '@core/Testing/renderWithStore'
import { act } from '@testing-library/react-native'
import { useHandleDeckDrop } from './DecksDropzoneView'

const FILE = { uri: 'blob:1', name: 'Birds.apkg', type: '', size: 1 }
const REJECTION = { codes: [FileErrorCode.FileInvalidType] }

let drop: ReturnType<typeof useHandleDeckDrop> | undefined
function Sheet({ onStart }: { onStart: () => void }) {
  drop = useHandleDeckDrop({ folderId: 3, location: 'folder', onStart })
  return null
}

test.each([
  ['one deck file', [FILE], [], true],
  ['two deck files', [FILE, FILE], [], false],
  ['a deck file and another file', [FILE], [REJECTION], false],
  ['another file', [], [REJECTION], false],
])('the sheet closes only for an upload: %s', async (_, files, rejections, isUploaded) => {
  const { shown, disconnect } = recordAlerts()
  const onStart = jest.fn()
  const { actions } = await renderWithStore(<Sheet onStart={onStart} />)
  await act(() => drop?.(files, rejections))

  const uploads = actions.filter(uploadDeckAction.match).map(({ payload }) => payload)
  expect(uploads).toEqual(isUploaded ? [{ file: FILE, folderId: 3, location: 'folder' }] : [])
  expect(onStart).toHaveBeenCalledTimes(isUploaded ? 1 : 0)
  expect(shown).toHaveLength(isUploaded ? 0 : 1)
  disconnect()
})
