import { CoreI18n } from '@core/Localisation/CoreI18n'
import { type DroppedFile, FileErrorCode, type FileRejection } from '@core/Platform/DropTarget/types'
import { SUPPORTED_IMAGE_EXTENSIONS } from '@core/Services/Pickers/unsupportedImage'

export enum DropzoneFormat {
  image = 'image',
  deck = 'deck',
  pdf = 'pdf',
}

export const SUPPORTED_DECK_EXTENSIONS = ['.apkg', '.colpkg', '.ofc']
export const SUPPORTED_PDF_EXTENSIONS = ['.pdf']

export const EXTENSIONS: Readonly<Record<DropzoneFormat, readonly string[]>> = {
  image: SUPPORTED_IMAGE_EXTENSIONS,
  deck: SUPPORTED_DECK_EXTENSIONS,
  pdf: SUPPORTED_PDF_EXTENSIONS,
}

export const MAX_DECKS_VIA_DND = 1
export const PDF_MINE_TYPE = 'application/pdf'
export const MAX_PDF_PAGE_COUNT = 200

/** The error for dropped files of a kind that the drop zone does not accept. Undefined when all are accepted. */
export function validateDropzoneFormat(format: DropzoneFormat, rejections: readonly FileRejection[] = []) {
  if (!rejections.some(({ codes }) => codes.includes(FileErrorCode.FileInvalidType))) return undefined
  return new Error(CoreI18n.t('Dropzone_supported_extensions', { extensions: EXTENSIONS[format].join(', ') }))
}

export function validateDropzoneDecks(
  files: readonly DroppedFile[],
  rejections: readonly FileRejection[] = [],
) {
  if (files.length + rejections.length > MAX_DECKS_VIA_DND) {
    return new Error(CoreI18n.t('DeckUploading_max_decks_error'))
  }
  return validateDropzoneFormat(DropzoneFormat.deck, rejections)
}
