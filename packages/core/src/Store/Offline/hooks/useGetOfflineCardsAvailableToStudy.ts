import type { Deck } from '@core/Models/Deck'
import { useIsNonWebInOffline } from '@core/Services/Connectivity/useIsNonWebInOffline'
import { LogError } from '@core/Services/CrashReporting/Log'
import { useCallback, useEffect, useState } from 'react'
import { checkIsSpacedRepetition } from '../../Decks/Arrangement/updateOfflineDeckProgressImpl'
import { useAppSelector } from '../../Utils/useAppSelector'
import { getCardDatabase } from '../Database/cardDatabase'
import { getCardsAvailableToStudy } from '../Database/cards'
import { selectIsLearningInOffline } from '../OfflineSlice'

type Cards = Awaited<ReturnType<typeof getCardsAvailableToStudy>>

/** The cards of a deck that can be studied offline. Undefined while online, and until they are known. */
export function useGetOfflineCardsAvailableToStudy(deck: Deck) {
  const isOffline = useIsNonWebInOffline() && deck.offlineModeEnabled
  const isLearningInOffline = useAppSelector(selectIsLearningInOffline)
  const [cards, setCards] = useState<Cards>()
  const newCardsPerDay = checkIsSpacedRepetition(deck) ? deck.configuration.newCards.newCardsPerDay : null

  const load = useCallback(async () => {
    try {
      setCards(await getCardsAvailableToStudy(await getCardDatabase(), deck.id, newCardsPerDay))
    } catch (error) {
      LogError(error, { prefix: 'Database' })
    }
  }, [deck.id, newCardsPerDay])

  // Not during a session: it counts the cards down itself, from a total that must not change.
  useEffect(() => {
    if (isOffline && !isLearningInOffline) load()
  }, [isOffline, isLearningInOffline, load])

  return {
    offlineAvailableCardsToStudy: isOffline ? cards : undefined,
    getOfflineAvailableCardsToStudy: load,
  }
}
