import { Cell } from '@core/Components/Common/Cell/Cell'
import { DownloadIcon } from '@core/DesignSystem/Icons/Glyphs'
import type { PresentableHandle } from '@core/DesignSystem/Modal/makePresentable'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { Deck } from '@core/Models/Deck'
import { checkDeckPermission } from '@core/Store/Decks/Rules/checkDeckPermission'
import { useRef } from 'react'
import { ImportDeckBulletin } from './ImportDeckBulletin'
import type { ImportRoutes } from './importSources'

/** Brings cards into a deck that is there already. */
export function ImportCardsCell({ deck, routes }: { deck: Deck; routes: ImportRoutes }) {
  const importRef = useRef<PresentableHandle<undefined>>(null)
  return (
    <>
      <Cell
        size="small"
        title={CoreI18n.t('CreateNewBulletin_ImportDeck_Title')}
        icon={DownloadIcon}
        accessibilityLabel="import_cards_cell"
        isDisabled={!checkDeckPermission(deck, 'add_note')}
        onPress={() => importRef.current?.show()}
      />
      <ImportDeckBulletin ref={importRef} location="deck_setting" routes={routes} />
    </>
  )
}
