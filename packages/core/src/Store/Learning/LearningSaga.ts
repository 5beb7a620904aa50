import { callAPI } from '@core/API/callAPI'
import { Toast } from '@core/Components/Common/Toast/Toast'
import { GenericError } from '@core/DesignSystem/Alert/GenericError'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { DeckId } from '@core/Models/Deck'
import { LogError } from '@core/Services/CrashReporting/Log'
import type { UnknownAction } from '@reduxjs/toolkit'
import { call, delay, fork, put, takeEvery, takeLatest } from 'typed-redux-saga'
import { deckCardsChangedAction } from '../Decks/DeckEvents'
import { incrementDeckFinishedCountAction, loadDeckAction, loadDecksAction } from '../Decks/DecksActions'
import { setIsInternetConnectedAction } from '../Internet/InternetSlice'
import { withLoading } from '../Loading/withLoading'
import { reloadNotesWorker } from '../Notes/Workers/reloadNotesWorker'
import { AnswersOutbox } from './AnswersOutbox'
import { LAOnlineLearningService } from './LAOnlineLearningService'
import {
  closeSessionAction,
  finishSessionAction,
  learnFreezeCardAction,
  learnRemoveCardAction,
  learnUndoAction,
  learnUpdateCardAction,
  loadLearningDataAction,
  logCardReviewedAction,
  moveCardAction,
  sendAnswersAction,
} from './LearningActions'
import { LearningAPI } from './LearningAPI'
import type { LearningResult } from './learningSchemas'

/** Milliseconds between attempts to send what the service did not take. */
const PAUSE_BETWEEN_ATTEMPTS = 15_000

type Complete = { onComplete: (result: LearningResult) => void }

/** The study screen waits for an answer whatever happens. */
function* complete({ onComplete }: Complete, step: () => Promise<LearningResult>) {
  let result: LearningResult
  try {
    result = yield* call(step)
  } catch (error) {
    LogError(error, { prefix: 'Learning' })
    result = { error: GenericError }
  }
  onComplete(result)
  return result
}

function* loadLearningDataWorker({ payload }: ReturnType<typeof loadLearningDataAction>) {
  yield* complete(payload, () => LAOnlineLearningService.loadLearningData(payload))
}

function* logCardReviewWorker({ payload }: ReturnType<typeof logCardReviewedAction>) {
  yield* complete(payload, () => LAOnlineLearningService.logCardReview(payload))
  yield* put(sendAnswersAction())
}

function* undoWorker({ payload }: ReturnType<typeof learnUndoAction>) {
  yield* withLoading(() => complete(payload, () => LAOnlineLearningService.undo(payload)))
}

function* followChange({ error }: LearningResult, { deckId }: { deckId: DeckId }) {
  if (!error) yield* put(deckCardsChangedAction({ deckId, isEveryCardAffected: false }))
}

function* removeCardWorker({ payload }: ReturnType<typeof learnRemoveCardAction>) {
  const step = () => LAOnlineLearningService.removeCard(payload)
  yield* followChange(yield* withLoading(() => complete(payload, step)), payload)
}

function* freezeCardWorker({ payload }: ReturnType<typeof learnFreezeCardAction>) {
  const step = () => LAOnlineLearningService.freezeCard(payload)
  yield* followChange(yield* withLoading(() => complete(payload, step)), payload)
}

function* updateCardWorker({ payload }: ReturnType<typeof learnUpdateCardAction>) {
  yield* followChange(yield* complete(payload, () => LAOnlineLearningService.updateCard(payload)), payload)
}

function* moveCardWorker({ payload }: ReturnType<typeof moveCardAction>) {
  yield* followChange(yield* complete(payload, () => LAOnlineLearningService.moveCard(payload)), payload)
}

/** Nobody should wonder whether a session has counted. */
function* sendLastAnswers() {
  yield* call(AnswersOutbox.send)
  if (!AnswersOutbox.checkHasAnswers()) return
  Toast.show?.({
    icon: null,
    title: CoreI18n.t('Learning_unsentAnswers_title'),
    subtitle: CoreI18n.t('Learning_unsentAnswers_body'),
  })
}

function* finishSessionWorker({
  payload: { deckId, durationSeconds },
}: ReturnType<typeof finishSessionAction>) {
  yield* sendLastAnswers()
  const { response } = yield* callAPI(LearningAPI.finishSession, deckId, durationSeconds)
  if (response) yield* put(incrementDeckFinishedCountAction({ deckId }))
  // The home screen is next, and shows what is left for today.
  yield* put(loadDeckAction({ deckId }))
}

function* closeSessionWorker({ payload: { deckId } }: ReturnType<typeof closeSessionAction>) {
  yield* sendLastAnswers()
  yield* put(loadDeckAction({ deckId }))
  yield* reloadNotesWorker(deckId)
}

/** Answers that failed at first. Meanwhile the decks show what was due before them. */
function* sendLateAnswers() {
  const ids = AnswersOutbox.getDeckIds()
  yield* call(AnswersOutbox.send)
  if (!AnswersOutbox.checkHasAnswers()) yield* put(loadDecksAction({ ids }))
}

function* sendWaitingAnswers() {
  while (AnswersOutbox.checkHasAnswers()) {
    yield* sendLateAnswers()
    yield* delay(PAUSE_BETWEEN_ATTEMPTS)
  }
}

/** Runs when the connection returns, and some time after a grade. */
function* sendAnswersWorker({ type }: UnknownAction) {
  if (type === sendAnswersAction.type) yield* delay(PAUSE_BETWEEN_ATTEMPTS)
  yield* sendWaitingAnswers()
}

/** Study has no state in the store: each step is answered through its `onComplete`. */
export function* LearningSaga() {
  // It starts anew after each sign-out: the cards held here are the former user's.
  LAOnlineLearningService.forgetSessions()
  yield* takeLatest(loadLearningDataAction, loadLearningDataWorker)
  yield* takeEvery(logCardReviewedAction, logCardReviewWorker)
  yield* takeEvery(learnUndoAction, undoWorker)
  yield* takeEvery(learnRemoveCardAction, removeCardWorker)
  yield* takeEvery(learnUpdateCardAction, updateCardWorker)
  yield* takeEvery(learnFreezeCardAction, freezeCardWorker)
  yield* takeEvery(moveCardAction, moveCardWorker)
  yield* takeEvery(closeSessionAction, closeSessionWorker)
  yield* takeEvery(finishSessionAction, finishSessionWorker)
  // What the last run of the app could not send.
  yield* fork(sendWaitingAnswers)
  yield* takeLatest([setIsInternetConnectedAction, sendAnswersAction], sendAnswersWorker)
}
