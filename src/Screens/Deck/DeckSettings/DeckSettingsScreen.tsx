import type { HomeNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import { useOpenedDeck } from '@app/Screens/Deck/useOpenedDeck'
import { NestedDeckTutorialButton } from '@app/Screens/Decks/NestedDeckTutorial/NestedDeckTutorialButton'
import { useImportRoutes } from '@app/Screens/Import/useImportRoutes'
import { BaseScreen } from '@core/Components/Common/BaseScreen/BaseScreen'
import { DeckSettings } from '@core/Components/Deck/Settings/DeckSettings'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { useLogEventOnMount } from '@core/Services/Analytics/hooks/useLogEventOnMount'
import { useIsUserGuest } from '@core/Store/Auth/hooks/useIsUserGuest'
import type { StackScreenProps } from '@react-navigation/stack'

type Props = StackScreenProps<HomeNavigatorParams, 'DeckSettings'>

export default function DeckSettingsScreen({ navigation, route }: Props) {
  const { deckId } = route.params
  const { deck } = useOpenedDeck(deckId)
  const isGuest = useIsUserGuest()
  const getImportRoutes = useImportRoutes()
  useLogEventOnMount('view_deck_setting_screen')

  const openPublishing = () => {
    if (isGuest) navigation.navigate('GetStarted', { returnTo: `/decks/${deckId}/publish` })
    else navigation.navigate('DeckPublishSettings', { deckId, placement: 'settings' })
  }
  const openSharing = () => {
    if (isGuest) {
      const returnTo = `/decks/${deckId}/sharing?from=deck_settings`
      navigation.navigate('GetStarted', { returnTo, isSharing: true })
    } else navigation.navigate('DeckShareSettings', { deckId, from: 'deck_settings' })
  }
  const openReport = () => {
    AppAnalytics.getInstance().logEvent('Press_report_deck_button', { placement: 'deck_settings' })
    navigation.navigate('ReportDeck', { deckId })
  }
  const openGeneration = () => {
    AppAnalytics.getInstance().logEvent('view_ai_generation_page', {
      tab: 'custom_prompt',
      from: 'deck_settings',
    })
    navigation.navigate('AICardsGeneration', { deckId })
  }
  return (
    <BaseScreen
      background="gray"
      withTabletWrapper
      tabletWrapperProps={{ isBordered: true, isBorderedTransparent: true }}
    >
      {deck && (
        <DeckSettings
          deck={deck}
          onRequestRootDeck={rootDeck => navigation.push('DeckInfo', { deckId: rootDeck.id })}
          onRequestProfile={username => navigation.navigate('PublicProfile', { username })}
          onRequestAlgorithmPreset={() => navigation.navigate('AlgorithmSettings', { deckId })}
          onRequestTTS={() => navigation.navigate('TextToSpeech', { deckId })}
          onRequestCardPresets={() => navigation.navigate('CardPresets', { deckId })}
          onRequestSharingSettings={openSharing}
          onRequestReport={openReport}
          onRequestPublishSettings={openPublishing}
          onRequestAICardsGenerate={openGeneration}
          importRoutes={getImportRoutes({
            existingDeck: { deckId, totalCardsCount: deck.totalCardsCount },
          })}
          moveInfoButton={<NestedDeckTutorialButton />}
          onRequestOfflineLearning={() => navigation.navigate('OfflineLearning', { deckId })}
          onDeletedOrArchived={() =>
            navigation.popTo('HomeRoot', { screen: 'TabDecks', params: { screen: 'Root' } })
          }
        />
      )}
    </BaseScreen>
  )
}
