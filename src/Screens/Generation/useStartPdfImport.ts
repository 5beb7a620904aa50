import { useHomeNavigation } from '@app/App/Navigation/useHomeNavigation'
import { showPdfErrorAlert, validatePdfFile } from '@core/Components/Generation/Documents/pdfAlerts'
import type { DeckId, FolderId } from '@core/Models/Deck'
import { DocumentPicker } from '@core/Platform/DocumentPicker'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'

/** Lets the user choose a PDF to make cards from: for a deck, or for a new one in a folder. */
export function useStartPdfImport() {
  const navigation = useHomeNavigation()
  return async (target: { folderId?: FolderId; existingDeckId?: DeckId } = {}) => {
    const file = await DocumentPicker.pickSinglePdf()
    if (!file) return
    AppAnalytics.getInstance().logEvent('nms_select_file', { file_format: 'pdf' })
    const reason = validatePdfFile(file)
    if (reason) return showPdfErrorAlert(reason)
    navigation.navigate('PDFPageSelection', {
      ...target,
      fileUri: file.uri,
      fileName: file.name || 'file.pdf',
    })
  }
}
