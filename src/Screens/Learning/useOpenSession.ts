import { getOpenSession, setOpenSession } from '@core/Components/Learning/State/openSession'
import { useLatestCallback } from '@core/DesignSystem/Hooks/useLatestCallback'
import type { DeckId } from '@core/Models/Deck'
import { useLoadLearningData } from '@core/Store/Learning/hooks/useLoadLearningData'
import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect, useState } from 'react'
import { useStudiedDeck } from './useStudiedDeck'

/**
 * The session of a study screen. Usually it is preloaded; a new one starts if the screen was opened by its address,
 * reloaded, or reopened after the session's end.
 */
export function useOpenSession(deckId: DeckId, onUnavailable: () => void) {
  const { deck, isUnavailable, failure } = useStudiedDeck(deckId)
  const [session, setSession] = useState(() => getOpenSession(deckId))
  const { loadLearningData } = useLoadLearningData(deckId)
  const leave = useLatestCallback(onUnavailable)

  // The deck must load first, since its algorithm decides which cards come.
  const isMissing = deck !== undefined && session === undefined
  const begin = useCallback(() => {
    if (!isMissing) return
    loadLearningData((data, learnStartTimestamp) => {
      const opened = { deckId, data, learnStartTimestamp }
      setOpenSession(opened)
      setSession(opened)
    }, leave)
  }, [isMissing, deckId, loadLearningData, leave])
  useFocusEffect(begin)
  const hasFailed = failure !== undefined && !isUnavailable
  useEffect(() => {
    if (hasFailed) leave()
  }, [hasFailed, leave])

  return { deck, session }
}
