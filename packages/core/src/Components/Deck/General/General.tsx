import { PublishSuggestionBanner } from '@core/Components/Library/Publishing/PublishSuggestionBanner'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import type { Deck } from '@core/Models/Deck'
import { AlgorithmType } from '@core/Models/DeckEnums'
import { StyleSheet, View } from 'react-native'
import { checkIsWide } from './checkIsWide'
import { Footer } from './DeckProgress/Footer'
import { GeneralSpacedRepetition } from './GeneralSpacedRepetition'
import { GeneralSpeedLearning } from './GeneralSpeedLearning'
import { checkDeckHasNothingToLearn } from './getDeckMetricsFromDeck'
import { Header } from './Header/Header'
import { useIsStudiedFromMainDeck } from './useIsStudiedFromMainDeck'

type Props = {
  deck: Deck
  isLoadingLearningData: boolean
  onRequestLearn: () => void
  /** Opens the deck in which this one lies. */
  onRootDeckNamePress: () => void
  onRequestPublishDeck: () => void
}

/** What counts about a deck: what is due, when the next card comes and how far the user is. */
export function General({ deck, isLoadingLearningData, onRequestLearn, ...props }: Props) {
  const styles = useStyles(createStyles)
  const isStudiedFromMainDeck = useIsStudiedFromMainDeck(deck)
  const learning = {
    isNothingToLearn: checkDeckHasNothingToLearn(deck),
    isRequestingLearn: isLoadingLearningData,
    onRequestLearn,
  }
  return (
    <View style={styles.container}>
      <Header deck={deck} />
      {deck.algorithmType === AlgorithmType.spacedRepetition ? (
        <GeneralSpacedRepetition deck={deck} onRootDeckNamePress={props.onRootDeckNamePress} {...learning} />
      ) : (
        <GeneralSpeedLearning deck={deck} {...learning} />
      )}
      <PublishSuggestionBanner deck={deck} onRequestPublishDeck={props.onRequestPublishDeck} />
      {!isStudiedFromMainDeck && <Footer deck={deck} />}
    </View>
  )
}

const createStyles = (context: StyleContext) =>
  StyleSheet.create({
    container: { gap: Spacing.Five, paddingTop: checkIsWide(context) ? Spacing.Eight : Spacing.Four },
  })
