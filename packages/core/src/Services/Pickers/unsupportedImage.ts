import { CoreI18n } from '@core/Localisation/CoreI18n'

export const SUPPORTED_IMAGE_EXTENSIONS = ['.png', '.gif', '.jpeg', '.jpg']

/** For pictures that this device can't read, such as an iPhone's photos in most browsers. */
export const getUnsupportedImageText = () =>
  CoreI18n.t('UploadImageAttachmentFailReason_unsupported_type', {
    supportedTypes: SUPPORTED_IMAGE_EXTENSIONS.join(', '),
  })
