import { files } from '@core/Platform/Files'
import { choosePhoto } from '@core/Services/Pickers/choosePhoto'
import { NoteForm } from '../Form/NoteForm'
import { addLostPhoto, choosePhotoForField } from './awaitedPhoto'
import { ImageUploads } from './ImageUploads'

jest.mock('@core/Platform/Flags', () => ({ ...jest.requireActual('@core/Platform/Flags'), IS_ANDROID: true }))
jest.mock('@core/Services/Pickers/choosePhoto')

function openEditor(deckId: number) {
  const form = new NoteForm({ fields: {}, attachments: {}, isReverseModeEnabled: false })
  const uploads = new ImageUploads(form, deckId, true)
  const add = jest.spyOn(uploads, 'add').mockReturnValue([])
  return { uploads, add }
}

const OTHER = { name: 'other.jpeg', size: 9, files: 1 }
const TAKEN = { name: 'taken.jpeg', size: 9, files: 1 }

test.each([
  ['the photo that was taken when Android ended the app', TAKEN, [1, 2, 1], [[], [TAKEN.name], []]],
  ['nothing if the camera was left without a photo', { ...TAKEN, size: 0 }, [1], [[]]],
])('an editor for new notes gets %s', async (_, photo, deckIds, found) => {
  const list = jest.spyOn(files, 'list').mockResolvedValue([OTHER])
  jest.mocked(choosePhoto).mockReturnValue(new Promise(() => {}))
  choosePhotoForField(openEditor(2).uploads, 'front', 'camera')
  await Promise.resolve()
  list.mockResolvedValue([OTHER, photo])
  for (const [index, deckId] of deckIds.entries()) {
    const { uploads, add } = openEditor(deckId)
    await addLostPhoto(uploads)
    const names = add.mock.calls.map(([fieldId, [file]]) => fieldId === 'front' && file?.uri.split('/').pop())
    expect(names).toEqual(found[index])
  }
})
