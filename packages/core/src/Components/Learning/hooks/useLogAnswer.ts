import { useLatestCallback } from '@core/DesignSystem/Hooks/useLatestCallback'
import type { CardAnswerButtonType } from '@core/Models/CardAnswerButton'
import type { Deck } from '@core/Models/Deck'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { useOnInternetChange } from '@core/Services/Connectivity/useOnInternetChange'
import { HapticFeedback } from '@core/Services/HapticFeedback/HapticFeedback'
import { getLearnDeckType } from '@core/Store/Decks/Rules/getLearnDeckType'
import { CardsCounter } from '@core/Store/Learning/CardsCounter'
import { logCardReviewedAction } from '@core/Store/Learning/LearningActions'
import type { LearningCardData, LearningResult, ReviewedCard } from '@core/Store/Learning/learningSchemas'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'
import { useRef, useState } from 'react'
import { MAX_REVIEW_DURATION_MS, NUMBER_OF_CARDS_LEARNED_TO_REPORT } from '../learningConstants'
import {
  type LearningExtraData,
  type LearningViewState,
  updateLearningStateExtraData,
} from '../State/learningState'
import type { ProcessCompletion } from './useProcessCompletion'
import type { StepGuard } from './useStepGuard'

function reportLearnedCard(deck: Deck) {
  CardsCounter.incrementCardsLearned()
  const analytics = AppAnalytics.getInstance()
  analytics.setUserProperty('nrot_card_learned', CardsCounter.getTotalCardsLearned())

  const learnedToday = CardsCounter.getCardsLearnedToday()
  if (!NUMBER_OF_CARDS_LEARNED_TO_REPORT.includes(learnedToday)) return
  analytics.logEvent('card_studied', {
    deck_type: getLearnDeckType(deck),
    deck_source: deck.source ?? 'manually',
    status: learnedToday,
    type_answer_sent: CardsCounter.getTypeInValueAnswersToday(),
    play_text2speech: CardsCounter.getTTSPlayedToday(),
  })
}

/** Milliseconds. The next card is there long before, unless it has to come over the network. */
const PATIENCE = 300

type Options = {
  deck: Deck
  learnStartTimestamp: number
  state: LearningViewState
  guard: StepGuard
  getCardShownTimestamp: () => number
  processCompletion: ProcessCompletion
  /** The grade is taken; the next card may still be on its way. */
  onAnswered: (answer: CardAnswerButtonType) => void
}

type Grade = {
  reviewedCard: ReviewedCard
  numberOfCardsLearned: number
  extraData: LearningExtraData
  /** The card that was graded. */
  data: LearningCardData
}

/** Grades the card on show. */
export function useLogAnswer(options: Options) {
  const { deck, learnStartTimestamp, state, guard, processCompletion, onAnswered } = options
  const dispatch = useAppDispatch()
  const [loadingButtonType, setLoadingButtonType] = useState<CardAnswerButtonType>()
  /** It was taken, but the card after it could not be loaded. */
  const gradeWithoutNextCard = useRef<Grade>(undefined)

  const send = (grade: Grade) => {
    if (!guard.begin()) return false
    const { reviewedCard, numberOfCardsLearned, extraData } = grade
    const timer = setTimeout(() => setLoadingButtonType(reviewedCard.answer), PATIENCE)
    const onComplete = (result: LearningResult) => {
      clearTimeout(timer)
      setLoadingButtonType(undefined)
      guard.end()
      gradeWithoutNextCard.current = result.error && grade
      processCompletion({ ...result, numberOfCardsLearned, extraData })
    }
    dispatch(logCardReviewedAction({ reviewedCard, deckId: deck.id, learnStartTimestamp, onComplete }))
    return true
  }

  /** True when there was a grade already and only the next card was missing. */
  const askForNextCard = () => {
    const grade = gradeWithoutNextCard.current
    if (grade?.data !== state.data) return false
    send(grade)
    return true
  }

  const logAnswer = useLatestCallback((answer: CardAnswerButtonType) => {
    if (askForNextCard()) return
    const { data, extraData, numberOfCardsLearned } = state
    const duration = Date.now() - options.getCardShownTimestamp()
    const isTaken = send({
      reviewedCard: {
        cardId: data.card.id,
        answer,
        nextReviewAt: data.card.nextReviewAt,
        reviewDurationMs: Math.min(Math.max(duration, 0), MAX_REVIEW_DURATION_MS),
      },
      numberOfCardsLearned: numberOfCardsLearned + 1,
      extraData: updateLearningStateExtraData(extraData, answer),
      data,
    })
    if (!isTaken) return
    HapticFeedback.triggerLight()
    reportLearnedCard(deck)
    onAnswered(answer)
  })

  useOnInternetChange(isConnected => {
    if (isConnected) askForNextCard()
  })

  return { logAnswer, loadingButtonType }
}
