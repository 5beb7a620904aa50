import { Text } from '@core/DesignSystem/Text/Text'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { Deck } from '@core/Models/Deck'
import { AlgorithmType } from '@core/Models/DeckEnums'
import { View } from 'react-native'
import { StatusesExplainButton } from '../StatusesExplainer/StatusesExplainButton'
import { createStyles } from './createStyles'
import { DeckProgress } from './DeckProgress'
import { NotesImportBadge } from './NotesImportBadge'

/** The number of cards in the deck and how well the user knows them. Shown above the deck's notes. */
export function Footer({ deck }: { deck: Deck }) {
  const styles = useStyles(createStyles)
  return (
    <View style={styles.footer}>
      <View style={styles.titleLine}>
        <Text style={styles.title} role="heading" aria-level={2}>
          {CoreI18n.t('DeckInfo_Cards_cardsInDeck', { cards: deck.totalCardsCount })}
        </Text>
        <StatusesExplainButton algorithmType={deck.algorithmType} />
        <NotesImportBadge deck={deck} style={styles.badge} />
      </View>
      {deck.algorithmType === AlgorithmType.spacedRepetition && (
        <DeckProgress
          notStudiedCount={deck.totalNotStudiedCount}
          learningCardsCount={deck.learningTotalCardsCount ?? 0}
          graduatedCardsCount={deck.graduatedTotalCardsCount ?? 0}
          frozenCardsCount={deck.frozenCardsCount}
        />
      )}
    </View>
  )
}
