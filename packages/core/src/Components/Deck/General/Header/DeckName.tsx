import { SharedIcon } from '@core/DesignSystem/Icons/Glyphs'
import type { PresentableHandle } from '@core/DesignSystem/Modal/makePresentable'
import { Text } from '@core/DesignSystem/Text/Text'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import type { Deck } from '@core/Models/Deck'
import { Untranslated } from '@core/Platform/Untranslated'
import { checkDeckPermission } from '@core/Store/Decks/Rules/checkDeckPermission'
import { checkIsDeckCollaborationActive, checkIsOwnedDeck } from '@core/Store/Decks/Rules/checkIsOwnedDeck'
import { useRef } from 'react'
import { View } from 'react-native'
import { createStyles } from './createStyles'
import { RenameDeckBulletin } from './RenameDeckBulletin'

/** The name of a deck. Its owner can press it to rename the deck. */
export function DeckName({ deck }: { deck: Deck }) {
  const styles = useStyles(createStyles)
  const sheetRef = useRef<PresentableHandle<undefined>>(null)
  const isShared = !checkIsOwnedDeck(deck) && checkIsDeckCollaborationActive(deck)
  const canRename = checkDeckPermission(deck, 'rename_deck')
  return (
    <View style={styles.nameLine}>
      {isShared && (
        <View style={styles.sharedIcon} testID="shared_deck_icon">
          <SharedIcon colorToken="system.primary" />
        </View>
      )}
      <View role="heading" aria-level={1} style={styles.heading}>
        <Untranslated>
          <Text
            style={styles.name}
            testID="deck_name"
            numberOfLines={3}
            webHighlightable={canRename}
            isDisabled={!canRename}
            onPress={() => sheetRef.current?.show()}
          >
            {deck.name}
          </Text>
        </Untranslated>
      </View>
      <RenameDeckBulletin ref={sheetRef} deckId={deck.id} deckName={deck.name} />
    </View>
  )
}
