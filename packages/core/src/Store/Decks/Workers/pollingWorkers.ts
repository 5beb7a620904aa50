import { isAPIError } from '@core/API/APIError'
import { callAPI } from '@core/API/callAPI'
import { DeckState } from '@core/Models/DeckEnums'
import { IS_WEB } from '@core/Platform/Flags'
import { LogError } from '@core/Services/CrashReporting/Log'
import { NotesAPI } from '@core/Store/Notes/NotesAPI'
import { selectIsNotesListLoaded, selectReviewedStreamId } from '@core/Store/Notes/NotesSelectors'
import { aiStreamAddNotesAction } from '@core/Store/Notes/NotesSlice'
import { reloadNotesWorker } from '@core/Store/Notes/Workers/reloadNotesWorker'
import { call, delay, put, race, select, take } from 'typed-redux-saga'
import { deckCardsChangedAction, type deckLoadedAction, type decksLoadedAction } from '../DeckEvents'
import {
  addOrUpdatePollingDeckStateAction,
  loadDecksAction,
  loadLightHierarchyAction,
  removePollingDeckStateAction,
  startDecksPollingAction,
  stopDecksPollingAction,
} from '../DecksActions'
import { DecksAPI } from '../DecksAPI'
import { selectIsPollingDecks, selectPollingDecks } from '../DecksSelectors'
import type { DecksPolling } from '../decksSchemas'
import type { PollingDeckState } from '../PollingDeckState'
import { loadDecksWorker } from './loadWorkers'
import { showToastsForFinishedDecks } from './showToastsForFinishedDecks'

/** Milliseconds between two polls. Phones poll less often, to save battery during long jobs. */
const LONGEST_PAUSE = IS_WEB ? 3000 : 15000
/** Short, since after pasting a few cards the user waits for the second poll. */
const FIRST_PAUSE = 3000

/** These jobs also change decks that they do not name. */
const CHANGE_OTHER_DECKS: readonly DeckState[] = [
  DeckState.duplicating,
  DeckState.notesMoving,
  DeckState.processing,
]

/** These jobs change their decks only at the end. */
const LOADED_AT_END: readonly DeckState[] = [DeckState.bulkReversing, DeckState.aiStreaming]

/** The states of decks with a running job. */
const JOB_STATES: readonly DeckState[] = [
  ...CHANGE_OTHER_DECKS,
  ...LOADED_AT_END,
  DeckState.cloning,
  DeckState.notesImporting,
]

/** Loads the decks of these jobs: one request for those outside folders, and one for each folder. */
export function* performLoadInfo(allJobs: readonly PollingDeckState[]) {
  const jobs = allJobs.filter(({ state }) => !LOADED_AT_END.includes(state))
  const folderIds = new Set(jobs.map(({ folderId }) => folderId))
  const outsideFirst = [...folderIds].sort((a, b) => Number(a !== undefined) - Number(b !== undefined))
  for (const folderId of outsideFirst) {
    const ids = jobs.filter(job => job.folderId === folderId).map(({ deckId }) => deckId)
    yield* call(loadDecksWorker, loadDecksAction({ ids, folderId }))
  }
}

/** Applies the jobs' progress, and adds jobs that were started elsewhere. */
function* takeOverProgress(listed: DecksPolling) {
  const jobs = yield* select(selectPollingDecks)
  for (const { id, counters, folderId, failure, isEnded } of listed) {
    const job = jobs.find(({ deckId }) => deckId === id)
    if (job && counters) {
      const processed = job.state === DeckState.notesMoving && { processedCount: counters.processed }
      const progress = { totalCount: counters.total, ...processed, failure }
      yield* put(addOrUpdatePollingDeckStateAction({ ...job, ...progress }))
    } else if (!job && !isEnded) {
      const place = folderId ? { folderId } : {}
      yield* put(addOrUpdatePollingDeckStateAction({ deckId: id, state: DeckState.processing, ...place }))
    }
  }
}

/**
 * Follows jobs that were started on another device, by another user or before a reload. Otherwise the deck would show
 * its spinner forever.
 */
export function* followFoundJobs({
  payload,
}: ReturnType<typeof decksLoadedAction | typeof deckLoadedAction>) {
  const followedIds = new Set((yield* select(selectPollingDecks)).map(({ deckId }) => deckId))
  if (!payload.loaded.some(({ id, state }) => JOB_STATES.includes(state) && !followedIds.has(id))) return
  const { response } = yield* callAPI(DecksAPI.getPollingDecks)
  if (response) yield* takeOverProgress(response.data)
}

const checkIsGeneration = ({ state }: PollingDeckState) => state === DeckState.aiStreaming

/**
 * Returns the job of a generation with the current number of its notes, and adds them to the open review. Undefined if
 * the request fails.
 */
function* loadStreamNotes(job: PollingDeckState) {
  const { streamId } = job
  if (!streamId) return job
  const { response, error } = yield* callAPI(NotesAPI.getAIStreamNotes, streamId)
  // An error of the service means that the cards were discarded.
  if (!response) return isAPIError(error) ? job : undefined
  if (streamId === (yield* select(selectReviewedStreamId))) {
    yield* put(aiStreamAddNotesAction({ notes: response.data, streamId }))
  }
  return { ...job, totalCount: response.data.length }
}

function* finishJobs(endedJobs: readonly PollingDeckState[]) {
  yield* performLoadInfo(endedJobs)
  const jobs: PollingDeckState[] = []
  for (const job of endedJobs) {
    const finished = checkIsGeneration(job) ? yield* loadStreamNotes(job) : job
    // A failed load would look like a generation without cards, so the next poll tries again.
    if (finished) jobs.push(finished)
  }
  for (const { deckId } of jobs) {
    yield* put(removePollingDeckStateAction(deckId))
    yield* put(deckCardsChangedAction({ deckId, isEveryCardAffected: false }))
    // An open list lacks what the job has changed, such as copies in a nested deck.
    if (yield* select(selectIsNotesListLoaded(deckId))) yield* reloadNotesWorker(deckId)
  }
  if (jobs.some(({ state }) => CHANGE_OTHER_DECKS.includes(state))) {
    yield* put(loadLightHierarchyAction())
    yield* put(loadDecksAction())
  }
  yield* showToastsForFinishedDecks(jobs)
}

/**
 * Adds new cards to the open review. A poll without any does not end the generation, since a language model may need
 * minutes for the next one.
 */
function* followStream(running: readonly PollingDeckState[]) {
  const reviewedId = yield* select(selectReviewedStreamId)
  const reviewed = running.find(({ streamId }) => streamId && streamId === reviewedId)
  const job = reviewed && (yield* loadStreamNotes(reviewed))
  if (job && (yield* select(selectPollingDecks)).some(({ deckId }) => deckId === job.deckId)) {
    yield* put(addOrUpdatePollingDeckStateAction(job))
  }
}

/** Polls once. Returns true if no jobs are left. */
export function* performDeckPoll() {
  const asked = yield* select(selectPollingDecks)
  if (!asked.length) return true
  const { response } = yield* callAPI(DecksAPI.getPollingDecks)
  if (!response) return false

  const runningIds = new Set(response.data.flatMap(({ id, isEnded }) => (isEnded ? [] : id)))
  // The answer may lack a job that was started after the request.
  const isDone = (job: PollingDeckState) => asked.includes(job) && !runningIds.has(job.deckId)
  const doneIds = (yield* select(selectPollingDecks)).filter(isDone).map(({ deckId }) => deckId)
  yield* takeOverProgress(response.data)
  const finished = (yield* select(selectPollingDecks)).filter(({ deckId }) => doneIds.includes(deckId))
  if (finished.length) yield* finishJobs(finished)

  const running = yield* select(selectPollingDecks)
  yield* performLoadInfo(running)
  yield* followStream(running)
  return (yield* select(selectPollingDecks)).length === 0
}

function* deckPolling() {
  let pause = FIRST_PAUSE
  while (true) {
    try {
      if (yield* performDeckPoll()) yield* put(stopDecksPollingAction())
    } catch (error) {
      // The jobs continue on the service, so polling does too.
      LogError(error, { prefix: 'Deck polling' })
    }
    yield* delay(pause)
    pause = Math.min(2 * pause, LONGEST_PAUSE)
  }
}

/** Follows the service's jobs for as long as there are any. */
export function* deckPollingWatcher() {
  while (true) {
    // Polling may already be active if this saga was restarted after an error.
    if (!(yield* select(selectIsPollingDecks))) yield* take(startDecksPollingAction)
    yield* race({ polling: call(deckPolling), stopped: take(stopDecksPollingAction) })
  }
}
