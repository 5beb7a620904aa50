import { MAX_PDF_PAGE_COUNT, PDF_MINE_TYPE } from '@core/Components/Common/DropzoneView/dropzoneRules'
import { Alert } from '@core/DesignSystem/Alert/Alert'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { ExtractPDFTextError } from '@core/Store/Documents/extractPDFText'
import { MAX_PDF_FILE_SIZE_BYTES } from '@rules/limits'

type PdfErrorReason = 'invalid_extension' | 'too_large' | 'too_many_pages' | 'unreadable'

/** The reason why a selected file cannot be used, if any. */
export function validatePdfFile({
  size,
  type,
}: {
  size?: number
  type?: string
}): PdfErrorReason | undefined {
  if (type !== PDF_MINE_TYPE) return 'invalid_extension'
  return size !== undefined && size > MAX_PDF_FILE_SIZE_BYTES ? 'too_large' : undefined
}

export function showPdfErrorAlert(reason: PdfErrorReason) {
  if (reason === 'invalid_extension') {
    Alert.show({
      title: CoreI18n.t('PDF_Error_InvalidExt_title'),
      body: CoreI18n.t('PDF_Error_InvalidExt_body'),
    })
  } else if (reason === 'too_large') {
    Alert.show({ title: CoreI18n.t('PDF_Error_TooLarge_title'), body: CoreI18n.t('PDF_Error_TooLarge_body') })
  } else if (reason === 'unreadable') {
    Alert.show({
      title: CoreI18n.t('PDF_Error_Unreadable_title'),
      body: CoreI18n.t('PDF_Error_Unreadable_body'),
    })
  } else {
    const body = CoreI18n.t('PDF_Error_TooManyPages_body', { maxPages: MAX_PDF_PAGE_COUNT })
    Alert.show({ title: CoreI18n.t('PDF_Error_TooManyPages_title'), body })
  }
}

/** Explains why the text of a file could not be read. */
export function showPdfExtractErrorAlert(error: unknown) {
  const { reason = 'unknown', serverMessage } = error instanceof ExtractPDFTextError ? error : {}
  AppAnalytics.getInstance().logEvent('pdf_extract_failed', { reason })
  const show = (title: string, body: string) => Alert.show({ title, body: serverMessage ?? body })
  if (reason === 'pdf_text_extraction_empty') {
    show(CoreI18n.t('PDFExtract_Error_Empty_title'), CoreI18n.t('PDFExtract_Error_Empty_body'))
  } else if (reason === 'network') {
    show(CoreI18n.t('PDFExtract_Error_Network_title'), CoreI18n.t('PDFExtract_Error_Network_body'))
  } else {
    show(CoreI18n.t('PDFExtract_Error_Generic_title'), CoreI18n.t('PDFExtract_Error_Generic_body'))
  }
}
