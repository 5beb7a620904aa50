import type { HomeNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import { useHomeNavigation } from '@app/App/Navigation/useHomeNavigation'
import { I18n } from '@app/Localisation/I18n'
import { useStartPdfImport } from '@app/Screens/Generation/useStartPdfImport'
import type { ImportRoutes } from '@core/Components/Import/importSources'
import type { FolderId } from '@core/Models/Deck'
import type { ExistingDeck } from '@core/Store/Import/hooks/useImportNotes'
import { useStartCsvImport } from './useStartCsvImport'

type Target = { folderId?: FolderId; existingDeck?: ExistingDeck }

/** The ways to import cards into a deck, or into a new one in a folder. */
export function useImportRoutes() {
  const navigation = useHomeNavigation()
  const startCsvImport = useStartCsvImport()
  const startPdfImport = useStartPdfImport()
  return ({ folderId, existingDeck }: Target): ImportRoutes => {
    const paste = (params: Pick<HomeNavigatorParams['PasteNote'], 'title' | 'importType'>) => () =>
      navigation.navigate('PasteNote', {
        ...params,
        folderId,
        existingDeckId: existingDeck?.deckId,
        existingDeckTotalCardsCount: existingDeck?.totalCardsCount,
      })
    return {
      pdf: () => startPdfImport({ folderId, existingDeckId: existingDeck?.deckId }),
      csv: () => startCsvImport({ folderId, existingDeck }),
      paste: paste({ importType: 'paste' }),
      quizlet: paste({ title: I18n.t('PasteNote_Quizlet_Title'), importType: 'quizlet' }),
    }
  }
}
