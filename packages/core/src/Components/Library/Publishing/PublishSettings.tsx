import { Cell } from '@core/Components/Common/Cell/Cell'
import { GroupedSectionView } from '@core/Components/Common/GroupedSectionView/GroupedSectionView'
import { Alert } from '@core/DesignSystem/Alert/Alert'
import { LibraryIcon } from '@core/DesignSystem/Icons/Glyphs'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { Deck } from '@core/Models/Deck'
import { PublicDeckStatus } from '@core/Models/DeckEnums'
import { checkIsInLibrary } from '@core/Store/Decks/Rules/checkIsInLibrary'

function getState({ publicDeck }: Deck) {
  if (checkIsInLibrary(publicDeck)) return CoreI18n.t('Deck_Publishing_Live_label')
  if (publicDeck?.status === PublicDeckStatus.rejected) return CoreI18n.t('Deck_Publishing_Declined_label')
  return undefined
}

type Props = { deck: Deck; onRequestPublishSettings: () => void }

/** The entry in a deck's settings that leads to publishing. */
export function PublishSettings({ deck, onRequestPublishSettings }: Props) {
  const press = () =>
    deck.isRootDeck
      ? onRequestPublishSettings()
      : Alert.show({ title: CoreI18n.t('Deck_Publishing_Error_publishSubdeck') })
  return (
    <GroupedSectionView isSingle>
      <Cell
        size="small"
        accessibilityLabel="deck_settings_publish_in_library_cell"
        icon={LibraryIcon}
        title={CoreI18n.t('DeckSettings_Publish_deck')}
        value={getState(deck)}
        shouldShowDisclosureIndicator
        onPress={press}
      />
    </GroupedSectionView>
  )
}
