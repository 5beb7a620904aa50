import { Alert } from '@core/DesignSystem/Alert/Alert'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { FieldAttachmentsMap } from './fieldAttachments'

/** A picture whose upload failed is no part of the saved note. Its writer decides before that happens. */
export function confirmMissingPictures(map: FieldAttachmentsMap, onConfirmed: () => void) {
  const isComplete = Object.values(map)
    .flat()
    .every(({ uploadState }) => uploadState !== 'error')
  if (isComplete) return onConfirmed()
  Alert.confirmDestructive({
    title: CoreI18n.t('UploadImageAttachment_missing_title'),
    body: CoreI18n.t('UploadImageAttachment_missing_body'),
    submit: { title: CoreI18n.t('Common_Save'), onPress: onConfirmed },
  })
}
