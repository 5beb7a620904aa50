import { isAPIError } from '@core/API/APIError'
import { baseCallAPI } from '@core/API/callAPI'
import { promiseWithRetry, USUAL_RETRIES } from '@core/API/promiseWithRetry'
import { Toast } from '@core/Components/Common/Toast/Toast'
import { Alert } from '@core/DesignSystem/Alert/Alert'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { DeckId } from '@core/Models/Deck'
import type { NoteOrCardFieldAttachmentId, NoteOrCardFieldId } from '@core/Models/Note'
import { files } from '@core/Platform/Files'
import type { ImageFile } from '@core/Platform/ShrinkImage/types'
import { generateUUID } from '@core/Platform/UUID'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { LogError } from '@core/Services/CrashReporting/Log'
import { compressImage } from '@core/Services/Pickers/compressImage'
import { getUnsupportedImageText, SUPPORTED_IMAGE_EXTENSIONS } from '@core/Services/Pickers/unsupportedImage'
import { LARGEST_PICTURE } from '@rules/limits'
import type { NoteForm } from '../Form/NoteForm'
import {
  addAttachment,
  createImageAttachment,
  isImageLimitExceeded,
  type NoteOrCardFieldAttachment,
  removeAttachment,
  updateAttachment,
} from './fieldAttachments'
import { NoteAttachmentsAPI } from './NoteAttachmentsAPI'

/** The size at which cards show pictures. */
export const NOTE_ATTACHMENTS_COMPRESSION = { maxSide: 1000, quality: 0.8 }
const EXTENSIONS: Readonly<Record<string, string>> = {
  'image/png': 'png',
  'image/gif': 'gif',
  'image/jpeg': 'jpg',
  'image/webp': 'webp',
}
/** The progress of a tile changes in steps of this many percent. */
const PROGRESS_STEP = 10

/** The cause is for analytics. */
const createFailure = (cause: string, text: string) => ({
  response: undefined,
  error: new Error(text, { cause }),
})
const createUnknownFailure = () =>
  createFailure('unknown', CoreI18n.t('UploadImageAttachmentFailReason_unknown'))

/** Whether to show the error's own message: it comes from the service, or is empty for errors without an alert. */
const checkIsMeantForPeople = (error: Error) => (isAPIError(error) ? error.isInternal : error.message === '')

/** The picture is marked in its place, with a button to try again. An alert would take the keyboard from the text. */
function explainFailure(error: Error) {
  const { title, message } = isAPIError(error) ? error : { title: error.message, message: undefined }
  if (title) Toast.show?.({ id: 'picture_failed', icon: null, title, subtitle: message })
}

type Upload = { photo: ImageFile; abort: AbortController }

/** Uploads the pictures of one note as soon as they are added. */
export class ImageUploads {
  /** By local id, so that a failed picture can be uploaded again from the same file. */
  private readonly uploads = new Map<NoteOrCardFieldAttachmentId, Upload>()
  /** Cached files of pickers and uploads. Tiles and masks may show them until the editor closes. */
  private readonly cached = new Set<string>()

  constructor(
    private readonly form: NoteForm,
    readonly deckId: DeckId,
  ) {}

  /** Adds all pictures, or none if the field has no room. */
  add(
    fieldId: NoteOrCardFieldId,
    photos: readonly ImageFile[],
    source?: NoteOrCardFieldAttachment['source'],
  ): NoteOrCardFieldAttachment[] {
    if (photos.length === 0) {
      const extensions = SUPPORTED_IMAGE_EXTENSIONS.join(', ')
      Alert.show({ title: CoreI18n.t('Dropzone_supported_extensions', { extensions }) })
      return []
    }
    if (isImageLimitExceeded(this.form.state.attachments, fieldId, photos.length)) {
      Alert.show({ title: CoreI18n.t('Dropzone_max_files_limit') })
      return []
    }
    return photos.map(photo => {
      const attachment = createImageAttachment(generateUUID(), photo.uri, source)
      this.form.changeAttachments(map => addAttachment(map, fieldId, attachment))
      this.upload(fieldId, attachment.localId, photo)
      return attachment
    })
  }

  retry(fieldId: NoteOrCardFieldId, id: NoteOrCardFieldAttachmentId) {
    const upload = this.uploads.get(id)
    if (upload) this.upload(fieldId, id, upload.photo)
  }

  /** Also cancels a running upload. */
  remove(fieldId: NoteOrCardFieldId, id: NoteOrCardFieldAttachmentId) {
    this.uploads.get(id)?.abort.abort()
    this.uploads.delete(id)
    this.form.changeAttachments(map => removeAttachment(map, fieldId, id))
  }

  /** Called when the editor has closed. The errors of cancelled uploads are not shown. */
  stop() {
    for (const { abort } of this.uploads.values()) abort.abort()
    for (const uri of this.cached) files.remove(uri).catch(LogError)
    this.cached.clear()
  }

  private rememberCached({ uri }: ImageFile) {
    if (uri.startsWith(files.cacheDirectory)) this.cached.add(uri)
  }

  private async upload(fieldId: NoteOrCardFieldId, id: NoteOrCardFieldAttachmentId, photo: ImageFile) {
    const abort = new AbortController()
    this.uploads.set(id, { photo, abort })
    const update = (changes: Partial<NoteOrCardFieldAttachment>) =>
      this.form.changeAttachments(map => updateAttachment(map, fieldId, id, changes))
    update({ uploadState: 'uploading', uploadProgress: 0 })

    const { response, error } = await this.send(photo, abort.signal, uploadProgress =>
      update({ uploadProgress }),
    )
    if (abort.signal.aborted) return
    if (response) {
      this.uploads.delete(id)
      const { id: remoteId, url } = response.data
      return update({ uploadState: 'finished', remoteId, value: url })
    }
    update({ uploadState: 'error' })
    const reason = String(error.cause ?? 'unknown')
    AppAnalytics.getInstance().logEvent('image_card_attachment_upload_failed', { reason })
    explainFailure(error)
  }

  private async send(photo: ImageFile, signal: AbortSignal, onProgress: (percent: number) => void) {
    let shown = 0
    const showProgress = (percent: number) => {
      if (signal.aborted || (percent < shown + PROGRESS_STEP && percent !== 100)) return
      shown = percent
      onProgress(percent)
    }
    const isFromWeb = photo.uri.startsWith('http')
    try {
      this.rememberCached(photo)
      const compress = () => compressImage(photo, NOTE_ATTACHMENTS_COMPRESSION)
      const picture = await promiseWithRetry(compress, { retries: isFromWeb ? USUAL_RETRIES : 0, signal })
      this.rememberCached(picture)
      const { uri, type = 'image/jpeg' } = picture
      const info = await files.getInfo(uri)
      // Only animated pictures reach it: all others are scaled down.
      if (info.exists && info.size > LARGEST_PICTURE) {
        return createFailure('tooBig', CoreI18n.t('UploadImageCardAttachmentFailReason_tooBig'))
      }
      const file = { uri, type, name: `picture.${EXTENSIONS[type] ?? 'jpg'}` }
      const result = await baseCallAPI(NoteAttachmentsAPI.uploadImage, this.deckId, file, {
        signal,
        onProgress: showProgress,
      })
      return result.response || checkIsMeantForPeople(result.error) ? result : createUnknownFailure()
    } catch (failure) {
      LogError(failure)
      // A picture from the web failed to load; one from the device has an unsupported format.
      return isFromWeb ? createUnknownFailure() : createFailure('unsupported_type', getUnsupportedImageText())
    }
  }
}
