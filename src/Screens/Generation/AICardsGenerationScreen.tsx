import type { HomeNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import { BaseScreen } from '@core/Components/Common/BaseScreen/BaseScreen'
import { AIPromptCardsGeneration } from '@core/Components/Generation/Prompt/AIPromptCardsGeneration'
import type { StackScreenProps } from '@react-navigation/stack'
import { useChooseLanguage } from './useChooseLanguage'

type Props = StackScreenProps<HomeNavigatorParams, 'AICardsGeneration'>

export function AICardsGenerationScreen({ navigation, route }: Props) {
  const { deckId, folderId } = route.params ?? {}
  return (
    <BaseScreen background="gray" withTabletWrapper>
      <AIPromptCardsGeneration
        deckId={deckId}
        folderId={folderId}
        onRequestChooseLanguage={useChooseLanguage()}
        onGenerated={result =>
          navigation.navigate('AIPromptCardsGenerationComplete', {
            deckId: result.deckId,
            initialDeckName: result.deckName,
            isNewDeck: deckId === undefined,
          })
        }
      />
    </BaseScreen>
  )
}
