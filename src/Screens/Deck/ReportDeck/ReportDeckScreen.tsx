import type { HomeNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import { BaseScreen } from '@core/Components/Common/BaseScreen/BaseScreen'
import { ReportDeckView } from '@core/Components/Library/ReportDeck/ReportDeckView'
import { useReportDeck } from '@core/Store/DeckPublishing/hooks/useReportDeck'
import type { StackScreenProps } from '@react-navigation/stack'
import { useOpenedDeck } from '../useOpenedDeck'

type Props = StackScreenProps<HomeNavigatorParams, 'ReportDeck'>

export default function ReportDeckScreen({ navigation, route }: Props) {
  const { deckId } = route.params
  useOpenedDeck(deckId)
  const reportDeck = useReportDeck()
  return (
    <BaseScreen background="card">
      <ReportDeckView
        onSubmit={(reportReason, needsDescription) => {
          if (needsDescription) return navigation.navigate('ReportDeckProblemDescription', { deckId })
          reportDeck(deckId, { reportReason })
          navigation.popTo('DeckSettings', { deckId })
        }}
      />
    </BaseScreen>
  )
}
