import { FullScreenBulletin } from '@core/Components/Common/FullScreenBulletin/FullScreenBulletin'
import { makePresentable } from '@core/DesignSystem/Modal/makePresentable'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { Deck } from '@core/Models/Deck'
import { useMoveDeck } from '@core/Store/Decks/hooks/useMoveDeck'
import type { ReactNode } from 'react'
import { useAskArchiveDeckConfirmation } from '../Archive/useAskArchiveDeckConfirmation'
import { SelectDeckView } from '../SelectDeckView/SelectDeckView'
import type { SelectDeckResult } from '../SelectDeckView/selectDeckRules'

type Props = {
  /** Explains nested decks, in the header. */
  infoButton?: ReactNode
  isVisible: boolean
  onClose: () => void
  data?: Deck
  /** By default the sheet closes. */
  onArchiveDeckSuccess?: () => void
  onMoveDeckSuccess?: () => void
}

/** Asks where to move a deck, and moves it. */
export const MoveDeckBulletin = makePresentable(function MoveDeckBulletin(props: Props) {
  const { isVisible, onClose, data: deck, onArchiveDeckSuccess, onMoveDeckSuccess } = props
  const { moveDeck, isMovingDeck } = useMoveDeck()
  const { askArchiveDeck, isArchivingDeck } = useAskArchiveDeckConfirmation()

  const submit = (result: SelectDeckResult) => {
    if (!deck) return
    if (result.type === 'archive') {
      askArchiveDeck(deck, 'move_action', onArchiveDeckSuccess ?? onClose)
      return
    }
    moveDeck(deck, result.type === 'hierarchy' ? result.hierarchyRenderable : undefined, () => {
      onMoveDeckSuccess?.()
      onClose()
    })
  }
  return (
    <FullScreenBulletin
      isVisible={isVisible}
      onClose={onClose}
      title={CoreI18n.t('SelectLocation_Title')}
      leftItem={props.infoButton}
    >
      <SelectDeckView
        mode="move_deck"
        deck={deck}
        isLoading={isMovingDeck || isArchivingDeck}
        onSubmit={submit}
      />
    </FullScreenBulletin>
  )
})
