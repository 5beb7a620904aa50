import { Toast } from '@core/Components/Common/Toast/Toast'
import { Alert } from '@core/DesignSystem/Alert/Alert'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { Deck } from '@core/Models/Deck'
import type { DeckRevisionId } from '@core/Models/PublicDeck'
import { checkIsDeckPublishEnabled } from '@core/Store/Decks/Rules/getLearnDeckType'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'
import { useState } from 'react'
import { publishDeckAction, unpublishDeckAction } from '../DeckPublishingActions'

type Publication = { name: string; description: string; onSuccess: () => void }
type Withdrawal = { deckRevisionId: DeckRevisionId; onSuccess: () => void }

/** Puts a deck into the public library and takes it out again. */
export function useDeckPublish(deck: Deck) {
  const dispatch = useAppDispatch()
  const [isDeckUpdating, setIsDeckUpdating] = useState(false)
  const isDeckPublishEnabled = checkIsDeckPublishEnabled(deck)

  const start = (title: string, onSuccess: () => void) => {
    setIsDeckUpdating(true)
    return (error?: Error) => {
      setIsDeckUpdating(false)
      if (error) return Alert.showError(error)
      Toast.show?.({ icon: '👌', title })
      onSuccess()
    }
  }

  const publishDeck = ({ name, description, onSuccess }: Publication) => {
    if (!isDeckPublishEnabled) return
    const onComplete = start(CoreI18n.t('Deck_Publishing_SubmittedForPublishing_toast'), onSuccess)
    dispatch(publishDeckAction({ deckId: deck.id, name, description, onComplete }))
  }

  const unpublishDeck = ({ deckRevisionId, onSuccess }: Withdrawal) => {
    const onComplete = start(CoreI18n.t('DeckPublishing_Unpublish_successToast'), onSuccess)
    dispatch(unpublishDeckAction({ deckId: deck.id, deckRevisionId, onComplete }))
  }
  const confirmToUnpublishDeck = (withdrawal: Withdrawal) =>
    Alert.confirmDestructive({
      title: CoreI18n.t('DeckPublishing_UnpublishAlert_title'),
      body: CoreI18n.t('DeckPublishing_UnpublishAlert_body'),
      submit: {
        title: CoreI18n.t('DeckPublishing_Unpublish'),
        onPress: () => unpublishDeck(withdrawal),
      },
    })
  return { isDeckPublishEnabled, publishDeck, confirmToUnpublishDeck, isDeckUpdating }
}
