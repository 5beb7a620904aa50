import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { ShortcutType } from '@core/DesignSystem/KeyboardShortcuts/ShortcutType'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { SpacedRepetitionDeck } from '@core/Models/Deck'
import { useIsNonWebInOffline } from '@core/Services/Connectivity/useIsNonWebInOffline'
import { useLoadDeck } from '@core/Store/Decks/hooks/useLoadDeck'
import { useRootDeck } from '@core/Store/Decks/hooks/useRootDeck'
import { View } from 'react-native'
import { CardsForTodayView } from './CardsForToday/CardsForTodayView'
import { OfflineLearningCompleteView } from './CardsForToday/OfflineLearningCompleteView'
import { StudyOfflineOnlyFromMainDeckView } from './CardsForToday/StudyOfflineOnlyFromMainDeckView'
import { createSharedStyles } from './createSharedStyles'
import { CardsNextAppearView } from './NextCard/CardsNextAppearView'
import { useIsStudiedFromMainDeck } from './useIsStudiedFromMainDeck'

type Props = {
  deck: SpacedRepetitionDeck
  isNothingToLearn: boolean
  isRequestingLearn: boolean
  onRequestLearn: () => void
  onRootDeckNamePress: () => void
}

export function GeneralSpacedRepetition({ deck, isNothingToLearn, ...props }: Props) {
  const styles = useStyles(createSharedStyles)
  const { loadDeck } = useLoadDeck()
  const rootDeckName = useRootDeck(deck)?.name ?? ''
  const isStudiedFromMainDeck = useIsStudiedFromMainDeck(deck)
  const isStudiedOffline = useIsNonWebInOffline() && deck.offlineModeEnabled

  if (isStudiedFromMainDeck) {
    return (
      <View style={styles.container}>
        <StudyOfflineOnlyFromMainDeckView
          rootDeckName={rootDeckName}
          onRootDeckNamePress={props.onRootDeckNamePress}
        />
      </View>
    )
  }

  const renderState = () => {
    if (deck.nextCardAppearsAt !== null) {
      const { id, nextCardAppearsAt } = deck
      return (
        <CardsNextAppearView nextCardAppearsAt={nextCardAppearsAt} onCountdownFinish={() => loadDeck(id)} />
      )
    }
    return isStudiedOffline && isNothingToLearn ? (
      <OfflineLearningCompleteView />
    ) : (
      <CardsForTodayView deck={deck} />
    )
  }

  return (
    <View style={styles.container}>
      <View style={styles.content}>{renderState()}</View>
      <Button
        accessibilityLabel="deck_general_spaced_repetition_request_learn_button"
        title={CoreI18n.t('DeckInfo_General_cta')}
        isDisabled={isNothingToLearn}
        isLoading={props.isRequestingLearn}
        shortcutType={ShortcutType.StudyCards}
        isNativeShortcutEnabled
        style={styles.button}
        onPress={props.onRequestLearn}
      />
    </View>
  )
}
