import { Cell } from '@core/Components/Common/Cell/Cell'
import { ExportIcon } from '@core/DesignSystem/Icons/Glyphs'
import type { PresentableHandle } from '@core/DesignSystem/Modal/makePresentable'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { Deck } from '@core/Models/Deck'
import { checkIsOwnedDeck } from '@core/Store/Decks/Rules/checkIsOwnedDeck'
import { checkIsImportedDeck } from '@core/Store/Decks/Rules/getLearnDeckType'
import { useRef } from 'react'
import { DeckExportBulletin } from './DeckExportBulletin'
import { useDeckExport } from './useDeckExport'

/** Only the author of a deck can export it. */
const checkIsDeckExportEnabled = (deck: Deck) =>
  !deck.clonedFromLibrary && !checkIsImportedDeck(deck) && checkIsOwnedDeck(deck)

export function ExportDeckCell({ deck }: { deck: Deck }) {
  const exportRef = useRef<PresentableHandle<undefined>>(null)
  // Belongs to the cell, since it goes on when the sheet closes: a second one would send a second file.
  const deckExport = useDeckExport()
  return (
    <>
      <Cell
        size="small"
        title={CoreI18n.t('DeckExport_title')}
        icon={ExportIcon}
        accessibilityLabel="export_deck_cell"
        isDisabled={!checkIsDeckExportEnabled(deck)}
        onPress={() => exportRef.current?.show()}
      />
      <DeckExportBulletin ref={exportRef} deckId={deck.id} {...deckExport} />
    </>
  )
}
