import { useLatestCallback } from '@core/DesignSystem/Hooks/useLatestCallback'
import type { CardAnswerButtonType } from '@core/Models/CardAnswerButton'
import type { Deck } from '@core/Models/Deck'
import { HapticFeedback } from '@core/Services/HapticFeedback/HapticFeedback'
import type { LearningCardData, LearningData } from '@core/Store/Learning/learningSchemas'
import { useEffect, useLayoutEffect, useMemo, useRef, useState } from 'react'
import type { LearnEventData } from '../State/LearnEventData'
import type { LearningCompleteParams } from '../State/LearningCompletion'
import { getInitialLearningState } from '../State/learningState'
import { getLearnProgress, getTotalNumberOfCardsToLearn, type LearnProgress } from '../State/learnProgress'
import { useLogAnswer } from './useLogAnswer'
import { useOnUndo } from './useOnUndo'
import { useProcessCompletion } from './useProcessCompletion'
import { useStepGuard } from './useStepGuard'

/** When the card came, in milliseconds. A card that comes again is looked at anew. */
function useCardShownTimestamp(data: LearningCardData) {
  const shownAt = useRef({ data, time: 0 })
  useLayoutEffect(() => {
    shownAt.current = { data, time: Date.now() }
  }, [data])
  return () => shownAt.current.time
}

type Options = {
  deck: Deck
  /** Of the first card. */
  learningData: LearningCardData
  learnStartTimestamp: number
  learnEventData: LearnEventData
  onAnswered: (answer: CardAnswerButtonType) => void
  onUndone: () => void
  onComplete: (params: LearningCompleteParams) => void
  onLearnProgressChange: (progress: LearnProgress) => void
}

/** A session, card by card. */
export function useLearningSession(options: Options) {
  const { deck, learnStartTimestamp, learnEventData, onLearnProgressChange } = options
  const [state, setState] = useState(() => getInitialLearningState(options.learningData))
  // Its counters change while the grades arrive.
  const [initialDeck] = useState(deck)
  const [numberOfCardsRemoved, setNumberOfCardsRemoved] = useState(0)
  const guard = useStepGuard()

  const onComplete = useLatestCallback(options.onComplete)
  const processCompletion = useProcessCompletion({
    deck,
    learnEventData,
    learnStartTimestamp,
    setState,
    onComplete,
  })
  const step = { deck, learnStartTimestamp, state, guard, processCompletion }
  const getCardShownTimestamp = useCardShownTimestamp(state.data)
  const { logAnswer, loadingButtonType } = useLogAnswer({
    ...step,
    getCardShownTimestamp,
    onAnswered: options.onAnswered,
  })
  const undo = useOnUndo({ ...step, deckId: deck.id, onDone: options.onUndone })

  const total = getTotalNumberOfCardsToLearn(
    initialDeck,
    state.data,
    state.numberOfCardsLearned,
    numberOfCardsRemoved,
  )
  const progress = useMemo(
    () => getLearnProgress(state.numberOfCardsLearned, total),
    [state.numberOfCardsLearned, total],
  )
  useEffect(() => onLearnProgressChange(progress), [onLearnProgressChange, progress])

  const reveal = useLatestCallback(() => {
    if (state.isAnswerShown) return
    HapticFeedback.triggerLight()
    setState({ ...state, isAnswerShown: true })
  })

  /** Goes on with what the service answers to a change of the card on show. */
  const goOn = (data: LearningData) =>
    processCompletion({
      data,
      numberOfCardsLearned: state.numberOfCardsLearned,
      extraData: state.extraData,
    })
  /** The note's cards have left the session without a grade. */
  const goOnWithoutCard = (data: LearningData) => {
    setNumberOfCardsRemoved(count => count + state.data.card.noteCardsCount)
    goOn(data)
  }

  return { guard, state, loadingButtonType, reveal, logAnswer, undo, goOn, goOnWithoutCard }
}
