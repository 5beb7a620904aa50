import { SessionIdentity } from '@core/API/SessionIdentity'
import type { NoteOrCardFieldId } from '@core/Models/Note'
import { files } from '@core/Platform/Files'
import { IS_ANDROID } from '@core/Platform/Flags'
import type { PhotoSource } from '@core/Platform/ImagePicker/types'
import { TabStore } from '@core/Platform/TabStore'
import { AWAITED_PHOTO } from '@core/Platform/TabStore/types'
import { choosePhoto } from '@core/Services/Pickers/choosePhoto'
import type { ImageUploads } from './ImageUploads'

const FOLDER = `${files.cacheDirectory}ImagePicker/`

const listPhotos = async () => (await files.list(FOLDER)).flatMap(({ name, size }) => (size ? name : []))

const getEditor = ({ deckId }: ImageUploads) => `${SessionIdentity.getCurrent().userId}:${deckId}`

/**
 * Lets the user choose a photo for a field. Where memory is short, Android ends the app while the camera is open. The
 * photo then stays in the picker's folder, and `addLostPhoto` finds it.
 */
export async function choosePhotoForField(
  uploads: ImageUploads,
  id: NoteOrCardFieldId,
  source?: PhotoSource,
) {
  // Only new notes are kept when the app ends.
  if (!IS_ANDROID || !uploads.isNewNote) return choosePhoto({ source })
  const awaited = [getEditor(uploads), id, await listPhotos()]
  TabStore.write(AWAITED_PHOTO, JSON.stringify(awaited))
  const photo = await choosePhoto({ source })
  TabStore.write(AWAITED_PHOTO, '')
  return photo
}

/** Adds the photo that the user took for this editor's new note when Android ended the app. */
export async function addLostPhoto(uploads: ImageUploads) {
  const [editor, fieldId, others] = JSON.parse(TabStore.read(AWAITED_PHOTO) || '[]')
  if (editor !== getEditor(uploads)) return
  TabStore.write(AWAITED_PHOTO, '')
  const name = (await listPhotos()).find(photo => !others.includes(photo))
  if (name) uploads.add(fieldId, [{ uri: `${FOLDER}${name}`, type: 'image/jpeg' }])
}
