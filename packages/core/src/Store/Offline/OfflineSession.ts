import { GenericError } from '@core/DesignSystem/Alert/GenericError'
import type { DeckId } from '@core/Models/Deck'
import { AlgorithmType } from '@core/Models/DeckEnums'
import { createTurns } from '@core/Utils/createTurns'
import { updateOfflineDeckProgressAction } from '../Decks/DecksActions'
import { selectDeck } from '../Decks/DecksSelectors'
import { LearningDataErrorType, type LearningResult, type ReviewedCard } from '../Learning/learningSchemas'
import type { StudySession } from '../Learning/StudySession'
import { StoreRegistry } from '../Utils/StoreRegistry'
import { getCardDatabase } from './Database/cardDatabase'
import type { StoredCard } from './Database/cardRows'
import { getCard, getDeckProgressFromTopCounters, getNextCard, getTopCounters } from './Database/cards'
import { checkHasReviewLog, createReviewLog, deleteLastReviewLog } from './Database/reviewLogs'
import { setIsLearningInOfflineAction } from './OfflineSlice'

const checkIsSameShowing = (one: ReviewedCard, other: ReviewedCard) =>
  one.cardId === other.cardId && one.nextReviewAt === other.nextReviewAt

/**
 * Study with the cards on the device. A graded card returns only after the service has received the grade, since only
 * the service knows its next date. Runs its steps one after another.
 */
export class OfflineSession implements StudySession {
  /** The grades of this session that can be undone, oldest first. */
  private readonly reviewedCards: ReviewedCard[] = []
  private readonly inTurn = createTurns()

  constructor(private readonly deckId: DeckId) {}

  load() {
    return this.inTurn(() => this.showNextCard())
  }

  answer(reviewedCard: ReviewedCard) {
    return this.inTurn(async () => {
      // A second press while the next card loads is not a second grade.
      if (!this.reviewedCards.some(other => checkIsSameShowing(other, reviewedCard))) {
        const { answer, reviewDurationMs } = reviewedCard
        const cardId = String(reviewedCard.cardId)
        // From now on grades wait on the device, so that they can be undone.
        StoreRegistry.getStore().dispatch(setIsLearningInOfflineAction(true))
        await createReviewLog(await getCardDatabase(), {
          deckId: this.deckId,
          cardId,
          answer,
          reviewDurationMs,
        })
        this.reviewedCards.push(reviewedCard)
        await this.updateProgress(cardId, false)
      }
      return this.showNextCard()
    })
  }

  undo() {
    return this.inTurn(async () => {
      if (this.reviewedCards.length === 0) return { error: GenericError }
      const database = await getCardDatabase()
      const cardId = await deleteLastReviewLog(database, this.deckId)
      this.reviewedCards.pop()
      if (!cardId) return this.showNextCard()
      await this.updateProgress(cardId, true)
      // A download may have removed the card, which then cannot be shown again.
      const card = await getCard(database, cardId)
      return card ? this.show(card) : this.showNextCard()
    })
  }

  /** Cards can only be changed on the service. */
  async change() {
    return { error: GenericError }
  }

  private async showNextCard() {
    const deck = selectDeck(this.deckId)(StoreRegistry.getStore().getState())
    return this.show(await getNextCard(await getCardDatabase(), this.deckId, deck?.shuffleCardsEnabled))
  }

  private async show(stored: StoredCard | undefined): Promise<LearningResult> {
    const { spacedRepetition: algorithmType } = AlgorithmType
    if (!stored) {
      const errorType = LearningDataErrorType.allCardsLearned
      return { data: { errorType, algorithmType, isUndoActionAvailable: false } }
    }
    const { answerButtons, ...card } = stored
    return {
      data: {
        card: { ...card, noteCardsCount: 1 },
        answerButtons,
        algorithmType,
        isUndoActionAvailable: this.reviewedCards.length > 0,
        topCounters: await getTopCounters(await getCardDatabase(), this.deckId),
        errorType: null,
        isFromDevice: true,
      },
    }
  }

  /** Updates the counters on the screens below. */
  private async updateProgress(cardId: string, isUndo: boolean) {
    const database = await getCardDatabase()
    const card = await getCard(database, cardId)
    const counters = await getTopCounters(database, this.deckId)
    // If the connection has returned, the service has the grade and its counters include it.
    if (!isUndo && !(await checkHasReviewLog(database, cardId))) return
    StoreRegistry.getStore().dispatch(
      updateOfflineDeckProgressAction({
        deckId: this.deckId,
        cardDeckId: card?.deckId,
        params: getDeckProgressFromTopCounters(counters),
        nextCardAppearsAt: card?.nextReviewAt,
        isUndo,
      }),
    )
  }
}
