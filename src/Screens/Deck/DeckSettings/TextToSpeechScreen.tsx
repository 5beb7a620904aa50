import type { HomeNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import { useChooseLanguage } from '@app/Screens/Common/useChooseLanguage'
import { useOpenedDeck } from '@app/Screens/Deck/useOpenedDeck'
import { BaseScreen } from '@core/Components/Common/BaseScreen/BaseScreen'
import { TextToSpeech } from '@core/Components/Deck/Settings/TextToSpeech/TextToSpeech'
import type { StackScreenProps } from '@react-navigation/stack'

type Props = StackScreenProps<HomeNavigatorParams, 'TextToSpeech'>

export default function TextToSpeechScreen({ route }: Props) {
  const { deck } = useOpenedDeck(route.params.deckId)
  const chooseLanguage = useChooseLanguage()
  return (
    <BaseScreen
      background="gray"
      withTabletWrapper
      tabletWrapperProps={{ isBordered: true, isBorderedTransparent: true }}
    >
      {deck && <TextToSpeech deck={deck} onRequestChooseLanguage={chooseLanguage} />}
    </BaseScreen>
  )
}
