import type { HomeNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import { Alert } from '@core/DesignSystem/Alert/Alert'
import { useLatestCallback } from '@core/DesignSystem/Hooks/useLatestCallback'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { DeckId } from '@core/Models/Deck'
import { useDeck } from '@core/Store/Decks/hooks/useDeck'
import { useErrorForDeck } from '@core/Store/Decks/hooks/useErrorForDeck'
import { useNavigation } from '@react-navigation/native'
import type { StackNavigationProp } from '@react-navigation/stack'
import { useEffect } from 'react'

/** The deck of a session. Returns to the home screen if it was deleted on another device or is no longer shared. */
export function useStudiedDeck(deckId: DeckId) {
  const navigation = useNavigation<StackNavigationProp<HomeNavigatorParams>>()
  const found = useDeck(deckId)
  const { deck, isGone, isUnavailable, reloadDeck } = found
  const error = useErrorForDeck(deck)
  useEffect(() => {
    if (isGone) reloadDeck()
  }, [isGone, reloadDeck])

  const leave = useLatestCallback(() => {
    Alert.show({ title: CoreI18n.t('Alerts_DeckUnavailable_Title'), body: error?.label })
    navigation.popTo('HomeRoot')
  })
  const isMissing = isUnavailable || error !== undefined
  useEffect(() => {
    if (isMissing) leave()
  }, [isMissing, leave])
  return found
}
