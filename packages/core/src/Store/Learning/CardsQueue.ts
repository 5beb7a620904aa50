import type { APIResult } from '@core/API/types'
import { GenericError } from '@core/DesignSystem/Alert/GenericError'
import { AlgorithmType } from '@core/Models/DeckEnums'
import {
  type CardsBatch,
  type LearningCardData,
  LearningDataErrorType,
  type LearningResult,
  type QueuedCard,
  type ReviewedCard,
} from './learningSchemas'

export const LOAD_AHEAD_CARDS_LIMIT = 7
/** With fewer cards left than this the next ones are asked for. */
const NUMBER_OF_CARDS_BEFORE_LOAD_MORE = 4

type ServedCard = Pick<ReviewedCard, 'cardId' | 'nextReviewAt'>
/** `lateCards` are those whose grades the service may not have had yet when it made the batch. */
export type BatchResult = APIResult<CardsBatch> & { lateCards: readonly ServedCard[] }
type LoadBatch = (options: { isSilent: boolean }) => Promise<BatchResult>

/** What is left to study: new, learning and graduated cards together. */
const calculateTopCountersHackCounter = (topCounters: CardsBatch['topCounters']) =>
  (topCounters ?? []).slice(0, 3).reduce((sum, count) => sum + count, 0)

/**
 * The cards ahead of one session, from a first batch on. While it holds any, the next card is there at once, and
 * more are loaded behind it. After a change of the cards a new queue takes its place: what still arrives for the
 * old one is lost with it.
 */
export class CardsQueue {
  private cards: QueuedCard[] = []
  private topCountersHackCounter = 0
  private isUndoActionAvailable = false
  /** Each answered card with the times under which it was served: it may come back only with another one. */
  private readonly reviewedCardsMap = new Map<string, (number | null)[]>()
  private refill: Promise<Error | undefined> | undefined
  /** The service had no card beyond those of its latest batch. */
  private isComplete = false

  constructor(
    batch: CardsBatch,
    private readonly algorithmType: AlgorithmType,
    private readonly loadBatch: LoadBatch,
    lateCards: BatchResult['lateCards'] = [],
  ) {
    for (const card of lateCards) this.markCardAsReviewed(card)
    this.addCards(batch, lateCards)
  }

  addCards({ cards, topCounters, isUndoActionAvailable }: CardsBatch, lateCards: BatchResult['lateCards']) {
    for (const entry of cards) {
      const { id, nextReviewAt } = entry.card
      const isQueued = this.cards.some(({ card }) => card.id === id)
      // Left out at whatever time it is served: the graded copy may have been older than an undo whose answer was lost.
      const isLate = lateCards.some(({ cardId }) => cardId === id)
      if (!isQueued && !isLate && !this.checkIsReviewed({ cardId: id, nextReviewAt })) this.cards.push(entry)
    }
    const repeated = cards.filter(({ card }) => this.reviewedCardsMap.has(String(card.id)))
    this.topCountersHackCounter = calculateTopCountersHackCounter(topCounters) - repeated.length
    this.isUndoActionAvailable = isUndoActionAvailable || this.reviewedCardsMap.size > 0
    this.isComplete = cards.length < LOAD_AHEAD_CARDS_LIMIT
  }

  getNumberOfCardsLeft() {
    return this.cards.length
  }

  /** A card that was graded already is not graded again: only the next one is still missing. */
  checkIsReviewed({ cardId, nextReviewAt }: ServedCard) {
    return this.reviewedCardsMap.get(String(cardId))?.includes(nextReviewAt) ?? false
  }

  markCardAsReviewed({ cardId, nextReviewAt }: ServedCard) {
    const key = String(cardId)
    this.reviewedCardsMap.set(key, [...(this.reviewedCardsMap.get(key) ?? []), nextReviewAt])
    const left = this.cards.filter(({ card }) => card.id !== cardId)
    if (left.length === this.cards.length) return
    this.cards = left
    this.topCountersHackCounter -= 1
    this.isUndoActionAvailable = true
  }

  /** For an answer that may have been taken back: its card is welcome again. */
  forgetReviews() {
    this.reviewedCardsMap.clear()
  }

  /** Waits only when no card is left and the service may have more. */
  async getCurrentCardLearningData(): Promise<LearningResult> {
    if (!this.cards.length) await this.refill
    if (!this.cards.length && !this.isComplete) {
      const error = await this.loadMore({ isSilent: false })
      if (error) return { error }
      // Nothing but cards whose answers have not arrived yet.
      if (!this.cards.length && !this.isComplete) return { error: GenericError }
    }
    const data = this.getCardData()
    if (data) {
      this.loadLearningDataIfNeeded()
      return { data }
    }
    const { algorithmType } = this
    const errorType = LearningDataErrorType.allCardsLearned
    return { data: { isUndoActionAvailable: false, algorithmType, errorType } }
  }

  /** Graded cards can be due again at any time, so that a batch that held all is no reason to stop asking. */
  private loadLearningDataIfNeeded() {
    const mayHaveMore = !this.isComplete || this.reviewedCardsMap.size > 0
    if (mayHaveMore && this.cards.length < NUMBER_OF_CARDS_BEFORE_LOAD_MORE) this.loadMore()
  }

  private getCardData(): LearningCardData | undefined {
    const [current, upcoming] = this.cards
    if (!current) return undefined
    const { isUndoActionAvailable, algorithmType } = this
    const common = {
      isUndoActionAvailable,
      card: current.card,
      upcomingCard: upcoming?.card,
      errorType: null,
    }
    if (algorithmType === AlgorithmType.speedLearning) return { ...common, algorithmType, topCounters: null }
    const topCounters = [Math.max(this.topCountersHackCounter, this.cards.length), 0, 0]
    return { ...common, algorithmType, answerButtons: current.answerButtons, topCounters }
  }

  private loadMore(options = { isSilent: true }) {
    this.refill ??= this.loadBatch(options)
      .then(({ response, error, lateCards }) => {
        if (response) this.addCards(response.data, lateCards)
        return error
      })
      .catch(() => GenericError)
      .finally(() => {
        this.refill = undefined
      })
    return this.refill
  }
}
