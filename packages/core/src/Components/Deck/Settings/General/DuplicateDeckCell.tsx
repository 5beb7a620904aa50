import { Cell } from '@core/Components/Common/Cell/Cell'
import { FullScreenBulletin } from '@core/Components/Common/FullScreenBulletin/FullScreenBulletin'
import { SelectDeckView } from '@core/Components/Decks/SelectDeckView/SelectDeckView'
import type { SelectDeckResult } from '@core/Components/Decks/SelectDeckView/selectDeckRules'
import { Alert } from '@core/DesignSystem/Alert/Alert'
import { DuplicateIcon } from '@core/DesignSystem/Icons/Glyphs'
import { makePresentable, type PresentableHandle } from '@core/DesignSystem/Modal/makePresentable'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { Deck } from '@core/Models/Deck'
import { DeckState } from '@core/Models/DeckEnums'
import { duplicateDeckAction } from '@core/Store/Decks/DecksActions'
import { checkIsDeckStudied } from '@core/Store/Decks/Rules/checkIsDeckStudied'
import { useRequest } from '@core/Store/Utils/useRequest'
import { useRef } from 'react'

type Props = {
  isVisible: boolean
  onClose: () => void
  data?: undefined
  deck: Deck
  isLoading: boolean
  onSubmit: (place: SelectDeckResult, onSuccess: () => void) => void
}

/** Asks where the copy of a deck should be. */
const DuplicateDeckBulletin = makePresentable(function DuplicateDeckBulletin(props: Props) {
  const { isVisible, onClose, deck, isLoading, onSubmit } = props
  return (
    <FullScreenBulletin isVisible={isVisible} onClose={onClose} title={CoreI18n.t('SelectLocation_Title')}>
      <SelectDeckView
        mode="duplicate_deck"
        deck={deck}
        isLoading={isLoading}
        onSubmit={place => onSubmit(place, onClose)}
      />
    </FullScreenBulletin>
  )
})

/** Copies a deck to a place that the user chooses. */
export function DuplicateDeckCell({ deck }: { deck: Deck }) {
  const sheetRef = useRef<PresentableHandle<undefined>>(null)
  // Belongs to the cell, since it goes on when the sheet closes: a second one would make a second copy.
  const [duplicateDeck, isDeckDuplicating] = useRequest(duplicateDeckAction)

  const submit = (place: SelectDeckResult, onSuccess: () => void) => {
    const { deck: parent, folder } = place.type === 'hierarchy' ? place.hierarchyRenderable : {}
    const duplicate = (shouldKeepProgress: boolean) => {
      const options = folder ? { folderId: folder.id } : parent && { destinationId: parent.id }
      duplicateDeck({ deckId: deck.id, shouldKeepProgress, options }, { onSuccess })
    }
    // Progress cannot be kept inside a deck with another algorithm.
    const canKeepProgress = !parent || parent.algorithmType === deck.algorithmType
    if (!checkIsDeckStudied(deck) || !canKeepProgress) return duplicate(false)
    Alert.confirmSecondary({
      title: CoreI18n.t('Alerts_DuplicateWithProgress_Title'),
      body: CoreI18n.t('Duplicate_alert_body'),
      cancelButtonTitle: CoreI18n.t('Duplicate_alert_without_progress'),
      onCancel: () => duplicate(false),
      submit: { title: CoreI18n.t('Duplicate_alert_with_progress'), onPress: () => duplicate(true) },
    })
  }
  return (
    <>
      <Cell
        icon={DuplicateIcon}
        title={CoreI18n.t('Duplicate_deck_title')}
        accessibilityLabel="deck_settings_duplicate_deck_cell"
        isValueLoading={deck.state === DeckState.duplicating}
        onPress={() => sheetRef.current?.show()}
      />
      <DuplicateDeckBulletin ref={sheetRef} deck={deck} isLoading={isDeckDuplicating} onSubmit={submit} />
    </>
  )
}
