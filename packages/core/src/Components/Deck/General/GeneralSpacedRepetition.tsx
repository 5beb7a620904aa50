import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { ShortcutType } from '@core/DesignSystem/KeyboardShortcuts/ShortcutType'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { SpacedRepetitionDeck } from '@core/Models/Deck'
import { useLoadDeck } from '@core/Store/Decks/hooks/useLoadDeck'
import { View } from 'react-native'
import { CardsForTodayView } from './CardsForToday/CardsForTodayView'
import { createSharedStyles } from './createSharedStyles'
import { CardsNextAppearView } from './NextCard/CardsNextAppearView'

type Props = {
  deck: SpacedRepetitionDeck
  isNothingToLearnOnline: boolean
  isRequestingLearn: boolean
  onRequestLearn: () => void
}

export function GeneralSpacedRepetition({ deck, isNothingToLearnOnline, ...props }: Props) {
  const styles = useStyles(createSharedStyles)
  const { loadDeck } = useLoadDeck()

  return (
    <View style={styles.container}>
      <View style={styles.content}>
        {deck.nextCardAppearsAt === null ? (
          <CardsForTodayView deck={deck} />
        ) : (
          <CardsNextAppearView
            nextCardAppearsAt={deck.nextCardAppearsAt}
            onCountdownFinish={() => loadDeck(deck.id)}
          />
        )}
      </View>
      <Button
        accessibilityLabel="deck_general_spaced_repetition_request_learn_button"
        title={CoreI18n.t('DeckInfo_General_cta')}
        isDisabled={isNothingToLearnOnline}
        isLoading={props.isRequestingLearn}
        shortcutType={ShortcutType.StudyCards}
        isNativeShortcutEnabled
        style={styles.button}
        onPress={props.onRequestLearn}
      />
    </View>
  )
}
