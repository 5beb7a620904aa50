import type { HomeNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import { useScreenTitle } from '@app/App/Navigation/useScreenTitle'
import { BaseScreen } from '@core/Components/Common/BaseScreen/BaseScreen'
import { DeckPreview } from '@core/Components/Library/DeckPreview/DeckPreview'
import { CenteredActivityIndicator } from '@core/DesignSystem/Loaders/CenteredActivityIndicator'
import { useIsUserGuest } from '@core/Store/Auth/hooks/useIsUserGuest'
import { useLoadSharedDeck } from '@core/Store/DeckSharing/hooks/useLoadSharedDeck'
import type { StackScreenProps } from '@react-navigation/stack'
import { useEffect } from 'react'
import { useShareButton } from './useShareButton'

type Props = StackScreenProps<HomeNavigatorParams, 'SharedDeckPreview'>

/** The screen behind a sharing link. */
export function SharedDeckPreviewScreen({ navigation, route }: Props) {
  const { token } = route.params
  const isGuest = useIsUserGuest()
  const { deck: sharedDeck } = useLoadSharedDeck(token, () => navigation.popTo('HomeRoot'))
  useScreenTitle(sharedDeck?.name)
  useShareButton(sharedDeck?.sharingLink)

  const ownDeckId = sharedDeck?.isOwnedByCurrentUser ? sharedDeck.id : undefined
  useEffect(() => {
    if (ownDeckId !== undefined) navigation.replace('DeckInfo', { deckId: ownDeckId })
  }, [navigation, ownDeckId])

  /** Joining needs an account, since others see who studies with them. */
  const checkHasAccount = () => {
    if (isGuest) navigation.navigate('GetStarted', { returnTo: `/shared_deck/${encodeURIComponent(token)}` })
    return !isGuest
  }
  return (
    <BaseScreen background="gray" safeAreaViewMode="disabled">
      {sharedDeck ? (
        <DeckPreview
          key={sharedDeck.id}
          deck={sharedDeck}
          addDeckPreCheck={checkHasAccount}
          onRequestOpenDeck={deckId => navigation.navigate('DeckInfo', { deckId })}
          onSeeAllCardsPress={() => navigation.navigate('SharedDeckNotes', { token })}
        />
      ) : (
        <CenteredActivityIndicator />
      )}
    </BaseScreen>
  )
}
