import { baseCallAPI } from '@core/API/callAPI'
import { SUPPORTED_IMAGE_EXTENSIONS } from '@core/Components/Common/DropzoneView/dropzoneRules'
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
}
const SUPPORTED_TYPES = SUPPORTED_IMAGE_EXTENSIONS.join(', ')
/** Bytes that the service takes. Only animated pictures get there: all others are made smaller. */
const LARGEST_FILE = 10 * 1024 * 1024
/** Steps in which a tile shows its progress. */
const PROGRESS_STEP = 10

type Upload = { photo: ImageFile; abort: AbortController }

/** Sends the pictures of one note to the service as soon as they are added. */
export class ImageUploads {
  /** By the local id: a failed picture is tried again from the same file. */
  private readonly uploads = new Map<NoteOrCardFieldAttachmentId, Upload>()

  constructor(
    private readonly form: NoteForm,
    readonly deckId: DeckId,
  ) {}

  /** All of them or, when the field has no room, none. */
  add(
    fieldId: NoteOrCardFieldId,
    photos: readonly ImageFile[],
    source?: NoteOrCardFieldAttachment['source'],
  ): NoteOrCardFieldAttachment[] {
    if (photos.length === 0) {
      Alert.show({ title: CoreI18n.t('Dropzone_supported_extensions', { extensions: SUPPORTED_TYPES }) })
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

  /** Also ends an upload that is on its way. */
  remove(fieldId: NoteOrCardFieldId, id: NoteOrCardFieldAttachmentId) {
    this.uploads.get(id)?.abort.abort()
    this.uploads.delete(id)
    this.form.changeAttachments(map => removeAttachment(map, fieldId, id))
  }

  /** Aborts all uploads. Their errors are not shown. */
  stop() {
    for (const { abort } of this.uploads.values()) abort.abort()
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
    const reason = String(error.cause ?? error.message)
    AppAnalytics.getInstance().logEvent('image_card_attachment_upload_failed', { reason })
    Alert.showError(error)
  }

  private async send(photo: ImageFile, signal: AbortSignal, onProgress: (percent: number) => void) {
    let shown = 0
    const showProgress = (percent: number) => {
      if (signal.aborted || (percent < shown + PROGRESS_STEP && percent !== 100)) return
      shown = percent
      onProgress(percent)
    }
    try {
      const { uri, type = 'image/jpeg' } = await compressImage(photo, NOTE_ATTACHMENTS_COMPRESSION)
      const info = await files.getInfo(uri)
      if (info.exists && info.size > LARGEST_FILE) {
        const text = CoreI18n.t('UploadImageCardAttachmentFailReason_tooBig')
        return { error: new Error(text, { cause: 'tooBig' }) }
      }
      const file = { uri, type, name: `picture.${EXTENSIONS[type] ?? 'jpg'}` }
      return await baseCallAPI(NoteAttachmentsAPI.uploadImage, this.deckId, file, {
        signal,
        onProgress: showProgress,
      })
    } catch (failure) {
      // The device cannot read the picture.
      LogError(failure)
      return {
        error: new Error(
          CoreI18n.t('UploadImageAttachmentFailReason_unsupported_type', { supportedTypes: SUPPORTED_TYPES }),
        ),
      }
    }
  }
}
