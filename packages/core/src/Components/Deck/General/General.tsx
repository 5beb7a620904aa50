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
  /** Opens the deck that contains this one. */
  onRootDeckNamePress: () => void
  onRequestPublishDeck: () => void
}

/** The overview of a deck: the due cards, the time of the next card and the user's progress. */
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
