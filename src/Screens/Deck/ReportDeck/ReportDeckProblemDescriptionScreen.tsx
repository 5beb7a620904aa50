import type { HomeNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import { BaseScreen } from '@core/Components/Common/BaseScreen/BaseScreen'
import { ReportDeckProblemDescriptionView } from '@core/Components/Library/ReportDeck/ReportDeckProblemDescriptionView'
import { ScrollView } from '@core/DesignSystem/ScrollView/ScrollView'
import { useReportDeck } from '@core/Store/DeckPublishing/hooks/useReportDeck'
import type { StackScreenProps } from '@react-navigation/stack'
import { useOpenedDeck } from '../useOpenedDeck'

type Props = StackScreenProps<HomeNavigatorParams, 'ReportDeckProblemDescription'>

export default function ReportDeckProblemDescriptionScreen({ navigation, route }: Props) {
  const { deckId } = route.params
  useOpenedDeck(deckId)
  const reportDeck = useReportDeck()
  return (
    <BaseScreen background="card">
      <ScrollView withKeyboardSpacer keyboardShouldPersistTaps="handled">
        <ReportDeckProblemDescriptionView
          onSubmit={reportMessage => {
            reportDeck(deckId, { reportMessage })
            navigation.popTo('DeckSettings', { deckId })
          }}
        />
      </ScrollView>
    </BaseScreen>
  )
}
