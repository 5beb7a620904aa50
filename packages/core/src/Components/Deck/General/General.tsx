import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import type { Deck } from '@core/Models/Deck'
import { AlgorithmType } from '@core/Models/DeckEnums'
import { View } from 'react-native'
import { createStyles } from './createStyles'
import { Footer } from './DeckProgress/Footer'
import { GeneralSpacedRepetition } from './GeneralSpacedRepetition'
import { GeneralSpeedLearning } from './GeneralSpeedLearning'
import { checkDeckHasNothingToLearn } from './getDeckMetricsFromDeck'
import { Header } from './Header/Header'

type Props = { deck: Deck; isLoadingLearningData: boolean; onRequestLearn: () => void }

/** What counts about a deck: what is due, when the next card comes and how far the user is. */
export function General({ deck, isLoadingLearningData, onRequestLearn }: Props) {
  const styles = useStyles(createStyles)
  const learning = { isRequestingLearn: isLoadingLearningData, onRequestLearn }
  const isNothingToLearn = checkDeckHasNothingToLearn(deck)
  return (
    <View style={styles.container}>
      <Header deck={deck} />
      {deck.algorithmType === AlgorithmType.spacedRepetition ? (
        <GeneralSpacedRepetition deck={deck} isNothingToLearnOnline={isNothingToLearn} {...learning} />
      ) : (
        <GeneralSpeedLearning deck={deck} isNothingToLearn={isNothingToLearn} {...learning} />
      )}
      <Footer deck={deck} />
    </View>
  )
}
