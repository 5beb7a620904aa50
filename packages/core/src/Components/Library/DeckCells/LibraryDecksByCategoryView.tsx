import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import type { DeckId } from '@core/Models/Deck'
import type { LibraryDeck, LibrarySubcategory } from '@core/Models/LibraryDeck'
import type { ContentState } from '@core/Store/Utils/ContentState'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { LibraryCardPreviewBulletin } from '../CardPreview/LibraryCardPreviewBulletin'
import { ChipsRow } from '../Common/ChipsRow'
import { LibraryDecksGrid } from './LibraryDecksGrid'

type Props = {
  contentState: ContentState
  decks: readonly LibraryDeck[]
  subcategories: readonly LibrarySubcategory[]
  onDeckPress: (deck: LibraryDeck) => void
  onSubcategoryPress: (subcategory: LibrarySubcategory) => void
  onRequestOpenDeck: (deckId: DeckId) => void
  onTryAgain: () => void
}

const MOST_SUBCATEGORIES = 10

/** All decks of a category, with its subcategories. */
export function LibraryDecksByCategoryView(props: Props) {
  const { subcategories, onSubcategoryPress } = props
  const [previewedDeck, setPreviewedDeck] = useState<LibraryDeck>()
  return (
    <>
      <LibraryDecksGrid
        decks={props.decks}
        contentState={props.contentState}
        testIDPrefix="library_deck_"
        ListHeaderComponent={
          <View style={[styles.top, subcategories.length > 0 && styles.withSubcategories]}>
            {subcategories.length > 0 && (
              <ChipsRow>
                {subcategories.slice(0, MOST_SUBCATEGORIES).map(subcategory => (
                  <Button
                    key={subcategory.id}
                    accessibilityLabel="library_subcategory"
                    title={subcategory.name}
                    type="outlined"
                    size="small"
                    shape="rounded"
                    onPress={() => onSubcategoryPress(subcategory)}
                  />
                ))}
              </ChipsRow>
            )}
          </View>
        }
        onDeckPress={props.onDeckPress}
        onCardPreviewPress={setPreviewedDeck}
        onTryAgain={props.onTryAgain}
      />
      <LibraryCardPreviewBulletin
        deck={previewedDeck}
        onClose={() => setPreviewedDeck(undefined)}
        onRequestOpenDeck={props.onRequestOpenDeck}
      />
    </>
  )
}

const styles = StyleSheet.create({
  top: { paddingTop: Spacing.Four },
  withSubcategories: { paddingBottom: Spacing.Three },
})
