import { useHomeNavigation } from '@app/App/Navigation/useHomeNavigation'
import { showPdfErrorAlert, validatePdfFile } from '@core/Components/Generation/Documents/pdfAlerts'
import { Alert } from '@core/DesignSystem/Alert/Alert'
import type { DeckId, FolderId } from '@core/Models/Deck'
import { DocumentPicker } from '@core/Platform/DocumentPicker'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { LogError } from '@core/Services/CrashReporting/Log'
import { useRef } from 'react'

type Target = { folderId?: FolderId; existingDeckId?: DeckId }

/** Lets the user choose a PDF to generate cards from, for a deck or for a new one in a folder. */
export function useStartPdfImport() {
  const navigation = useHomeNavigation()
  const isRunning = useRef(false)

  const choosePdf = async (target: Target) => {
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

  return async (target: Target = {}) => {
    // Phones reject a second picker while the first is open.
    if (isRunning.current) return
    isRunning.current = true
    try {
      await choosePdf(target)
    } catch (error) {
      LogError(error)
      Alert.showError(error)
    } finally {
      isRunning.current = false
    }
  }
}
