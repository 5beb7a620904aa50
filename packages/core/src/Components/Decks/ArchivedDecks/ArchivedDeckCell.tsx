import { IconButton } from '@core/DesignSystem/Buttons/IconButton/IconButton'
import { DeleteIcon, RestoreIcon } from '@core/DesignSystem/Icons/Glyphs'
import { Text } from '@core/DesignSystem/Text/Text'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { DeckId } from '@core/Models/Deck'
import { Untranslated } from '@core/Platform/Untranslated'
import type { ArchivedDeck } from '@core/Store/Decks/decksSchemas'
import { View } from 'react-native'
import { createStyles } from './createStyles'

type Props = {
  archivedDeck: ArchivedDeck
  isRestoring: boolean
  onRestoreDeck: (deckId: DeckId) => void
  onDeleteDeck: (deck: ArchivedDeck) => void
}

export function ArchivedDeckCell({ archivedDeck, isRestoring, onRestoreDeck, onDeleteDeck }: Props) {
  const { id, name } = archivedDeck
  const styles = useStyles(createStyles)
  return (
    <View style={styles.cell}>
      <Untranslated>
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
      </Untranslated>
      <IconButton
        accessibilityLabel="restore_deck_button"
        spokenName={`${CoreI18n.t('Decks_EmptyRestoreBanner_restore')}: ${name}`}
        type="quiet"
        icon={RestoreIcon}
        isLoading={isRestoring}
        onPress={() => onRestoreDeck(id)}
      />
      <IconButton
        accessibilityLabel="delete_deck_button"
        spokenName={`${CoreI18n.t('Common_Delete')}: ${name}`}
        type="quiet"
        icon={<DeleteIcon colorToken="system.error" />}
        isDisabled={isRestoring}
        onPress={() => onDeleteDeck(archivedDeck)}
      />
    </View>
  )
}
