import { useHomeNavigation } from '@app/App/Navigation/useHomeNavigation'
import type { Deck } from '@core/Models/Deck'
import { AlgorithmType } from '@core/Models/DeckEnums'
import { SyncStorage } from '@core/Storage/SyncStorage'
import { SyncStorageKey } from '@core/Storage/SyncStorageKey'
import { useLoadLearningData } from '@core/Store/Learning/hooks/useLoadLearningData'
import { useIsGuestLimitReached } from './useIsGuestLimitReached'

/** The way into a session. The first one with spaced repetition on a device begins with the tutorial. */
export function useStudyDeck(deck: Deck, onStarted: () => void) {
  const navigation = useHomeNavigation()
  const isGuestLimitReached = useIsGuestLimitReached()
  const { isLoadingLearningData, loadLearningData } = useLoadLearningData(deck.id, true)

  const studyDeck = () => {
    if (isGuestLimitReached) {
      navigation.navigate('GetStarted', { isGuestModeLimitReached: true })
      return
    }
    loadLearningData((data, learnStartTimestamp) => {
      const isTutorialDue =
        deck.algorithmType === AlgorithmType.spacedRepetition &&
        !SyncStorage.getBool(SyncStorageKey.LearningTutorialShown)
      navigation.push(isTutorialDue ? 'LearningTutorial' : 'Learning', { deck, data, learnStartTimestamp })
      onStarted()
    })
  }
  return { isLoadingLearningData, studyDeck }
}
