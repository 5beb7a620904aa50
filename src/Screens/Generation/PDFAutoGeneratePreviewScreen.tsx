import type { HomeNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import { BaseScreen } from '@core/Components/Common/BaseScreen/BaseScreen'
import { usePreload } from '@core/Components/Common/LazyView/preloads'
import { PdfAutoGenerateView } from '@core/Components/Generation/Documents/PdfAutoGenerateView'
import type { StackScreenProps } from '@react-navigation/stack'
import { useAutoGenerateFlow } from './useAutoGenerateFlow'

const RESULT = [() => import('@app/Screens/Import/ImportCardsResultScreen')]

type Props = StackScreenProps<HomeNavigatorParams, 'PDFAutoGeneratePreview'>

export function PDFAutoGeneratePreviewScreen({ navigation, route }: Props) {
  usePreload(RESULT)
  const { fileUri, pageIndices, deckName, existingDeckId } = route.params
  const { onAutoGenerate, isLoading } = useAutoGenerateFlow({
    ...route.params,
    onNotes: deckId =>
      navigation.navigate('ImportCardsResult', {
        source: 'pdf',
        deckId,
        deckName,
        isNewlyCreatedDeck: existingDeckId === undefined,
      }),
  })
  return (
    <BaseScreen background="gray" safeAreaViewMode="disabled">
      <PdfAutoGenerateView
        fileUri={fileUri}
        pageIndices={pageIndices}
        isLoading={isLoading}
        onAutoGenerate={onAutoGenerate}
      />
    </BaseScreen>
  )
}
