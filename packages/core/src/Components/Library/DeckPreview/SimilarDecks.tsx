import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { LibraryDeck, LibraryDeckId } from '@core/Models/LibraryDeck'
import { LibraryAPI } from '@core/Store/Library/LibraryAPI'
import { useLoadedData } from '@core/Store/Utils/useLoadedData'
import { View } from 'react-native'
import { HorizontalList } from '../Common/HorizontalList'
import { LibraryDeckCell } from '../DeckCells/LibraryDeckCell'

const DECKS_LIMIT = 10

type Props = {
  deckId: LibraryDeckId
  onDeckPress: (deck: LibraryDeck) => void
  onCardPreviewPress: (deck: LibraryDeck) => void
}

/** Recommends other decks. Hidden when there are none. */
export function SimilarDecks({ deckId, onDeckPress, onCardPreviewPress }: Props) {
  const { data: decks } = useLoadedData(() => LibraryAPI.getSimilarDecks(deckId, DECKS_LIMIT), String(deckId))
  if (!decks?.length) return null
  return (
    <View style={{ paddingVertical: Spacing.Four }}>
      <HorizontalList
        label={CoreI18n.t('DeckPreview_Similar_decks_title')}
        data={decks}
        renderItem={deck => (
          <LibraryDeckCell
            deck={deck}
            testID="library_deck_similar_decks"
            onPress={onDeckPress}
            onCardPreviewPress={onCardPreviewPress}
          />
        )}
      />
    </View>
  )
}
