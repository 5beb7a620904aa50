import type { HomeNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import { useOfferableDeck } from '@app/Screens/Deck/useOfferableDeck'
import { BaseScreen } from '@core/Components/Common/BaseScreen/BaseScreen'
import { NavigationBarButtonsGroup } from '@core/Components/Common/NavigationBar/NavigationBarButtonsGroup'
import { NavigationBarTouchableIcon } from '@core/Components/Common/NavigationBar/NavigationBarTouchableIcon'
import { PublishDeckView } from '@core/Components/Library/Publishing/PublishDeckView'
import { WhyShouldPublishBulletin } from '@core/Components/Library/Publishing/WhyShouldPublishBulletin'
import { useBoolean } from '@core/DesignSystem/Hooks/useBoolean'
import { useMount } from '@core/DesignSystem/Hooks/useMount'
import { InfoIcon } from '@core/DesignSystem/Icons/Glyphs'
import { ScrollView } from '@core/DesignSystem/ScrollView/ScrollView'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { checkIsOwnedDeck } from '@core/Store/Decks/Rules/checkIsOwnedDeck'
import type { StackScreenProps } from '@react-navigation/stack'
import { useEffect, useLayoutEffect } from 'react'

/** Milliseconds before the explanation opens, for users who do not know publishing yet. */
const EXPLANATION_DELAY = 1000

type Props = StackScreenProps<HomeNavigatorParams, 'DeckPublishSettings'>

export default function PublishDeckScreen({ navigation, route }: Props) {
  const { deckId, placement = 'settings' } = route.params
  const deck = useOfferableDeck(deckId, 'publish')
  const isForeign = deck !== undefined && !checkIsOwnedDeck(deck)
  const [isExplained, explain, hideExplanation] = useBoolean()
  useMount(() => {
    if (placement === 'new_revision') return
    AppAnalytics.getInstance().logEvent('view_publish_in_library_screen', { from: placement })
  })
  // Users who typed the address of a deck that is shared with them get the deck screen instead.
  useEffect(() => {
    if (isForeign) navigation.goBack()
  }, [navigation, isForeign])
  useEffect(() => {
    if (placement !== 'promo_banner') return
    const timer = setTimeout(explain, EXPLANATION_DELAY)
    return () => clearTimeout(timer)
  }, [placement, explain])
  useLayoutEffect(() => {
    navigation.setOptions({
      headerRight: () => (
        <NavigationBarButtonsGroup>
          <NavigationBarTouchableIcon
            accessibilityLabel="publish_settings_info_button"
            spokenName={CoreI18n.t('WhyShouldPublishDeckBulletin_title')}
            icon={InfoIcon}
            onPress={explain}
          />
        </NavigationBarButtonsGroup>
      ),
    })
  }, [navigation, explain])

  // The user may have left the screen meanwhile.
  const finishAt = (screen: 'DeckSettings' | 'DeckInfo') => () => {
    if (navigation.isFocused()) navigation.popTo(screen, { deckId })
  }
  return (
    <BaseScreen background="card" safeAreaViewMode="disabled">
      <ScrollView withKeyboardSpacer withTabletWrapper keyboardShouldPersistTaps="handled">
        {deck && !isForeign && (
          <PublishDeckView
            deck={deck}
            isRevisionPublishing={placement === 'new_revision'}
            onPublishDeckComplete={finishAt('DeckSettings')}
            onUnpublishDeckComplete={finishAt('DeckInfo')}
            onViewPublishedDeckPress={id => navigation.navigate('LibraryDeckPreview', { deckId: id })}
            onSubmitForNewRevisionPress={() =>
              navigation.push('DeckPublishSettings', { deckId, placement: 'new_revision' })
            }
          />
        )}
      </ScrollView>
      <WhyShouldPublishBulletin isVisible={isExplained} onClose={hideExplanation} />
    </BaseScreen>
  )
}
