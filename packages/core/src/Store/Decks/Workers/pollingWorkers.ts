import { isAPIError } from '@core/API/APIError'
import { callAPI } from '@core/API/callAPI'
import { DeckState } from '@core/Models/DeckEnums'
import { IS_WEB } from '@core/Platform/Flags'
import { LogError } from '@core/Services/CrashReporting/Log'
import { NotesAPI } from '@core/Store/Notes/NotesAPI'
import { selectReviewedStreamId } from '@core/Store/Notes/NotesSelectors'
import { aiStreamAddNotesAction } from '@core/Store/Notes/NotesSlice'
import { call, delay, put, race, select, take } from 'typed-redux-saga'
import type { deckLoadedAction, decksLoadedAction } from '../DeckEvents'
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

/** Milliseconds from the end of one question to the next. Phones spare their battery during long jobs. */
const LONGEST_PAUSE = IS_WEB ? 3000 : 15000
/** Whoever has pasted a few cards looks at a spinner until the second question. */
const FIRST_PAUSE = 3000

/** The notes of these go to, or come from, decks that the job does not name. */
const CHANGE_OTHER_DECKS: readonly DeckState[] = [
  DeckState.duplicating,
  DeckState.notesMoving,
  DeckState.processing,
]

/** Nothing of their decks changes before the end. */
const LOADED_AT_END: readonly DeckState[] = [DeckState.bulkReversing, DeckState.aiStreaming]

/** The deck says so while one of these runs. */
const JOB_STATES: readonly DeckState[] = [
  ...CHANGE_OTHER_DECKS,
  ...LOADED_AT_END,
  DeckState.cloning,
  DeckState.notesImporting,
]

/** Loads the decks on which these jobs run: one request for those outside folders, one for each folder. */
export function* performLoadInfo(allJobs: readonly PollingDeckState[]) {
  const jobs = allJobs.filter(({ state }) => !LOADED_AT_END.includes(state))
  const folderIds = new Set(jobs.map(({ folderId }) => folderId))
  const outsideFirst = [...folderIds].sort((a, b) => Number(a !== undefined) - Number(b !== undefined))
  for (const folderId of outsideFirst) {
    const ids = jobs.filter(job => job.folderId === folderId).map(({ deckId }) => deckId)
    yield* call(loadDecksWorker, loadDecksAction({ ids, folderId }))
  }
}

/** Takes over how far the service has come, and jobs that were started elsewhere. */
function* takeOverProgress(listed: DecksPolling) {
  const jobs = yield* select(selectPollingDecks)
  for (const { id, counters, folderId, failure } of listed) {
    const job = jobs.find(({ deckId }) => deckId === id)
    if (job && counters) {
      const processed = job.state === DeckState.notesMoving && { processedCount: counters.processed }
      const progress = { totalCount: counters.total, ...processed, failure }
      yield* put(addOrUpdatePollingDeckStateAction({ ...job, ...progress }))
    } else if (!job) {
      const place = folderId ? { folderId } : {}
      yield* put(addOrUpdatePollingDeckStateAction({ deckId: id, state: DeckState.processing, ...place }))
    }
  }
}

/**
 * Follows jobs that were begun on another device, by another person or before the page was reloaded. Whoever waits for
 * such a deck would look at its spinner for ever.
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
 * Takes over what the generation that somebody looks through has made so far. Gives its job with the number of notes,
 * or that there was no answer.
 */
function* loadStreamNotes(jobs: readonly PollingDeckState[]) {
  const reviewedId = yield* select(selectReviewedStreamId)
  const job = jobs.find(({ streamId }) => streamId && streamId === reviewedId)
  if (!job?.streamId) return undefined
  const { response, error } = yield* callAPI(NotesAPI.getAIStreamNotes, job.streamId)
  if (!response) return isAPIError(error) ? undefined : { job, isUnanswered: true }
  yield* put(aiStreamAddNotesAction({ notes: response.data, streamId: job.streamId }))
  return { job: { ...job, totalCount: response.data.length } }
}

function* finishJobs(endedJobs: readonly PollingDeckState[]) {
  yield* performLoadInfo(endedJobs)
  const stream = yield* loadStreamNotes(endedJobs)
  // Without its cards a generation would count as one that has made none. The next question comes back to it.
  const jobs = stream?.isUnanswered ? endedJobs.filter(job => job !== stream.job) : endedJobs
  for (const { deckId } of jobs) yield* put(removePollingDeckStateAction(deckId))
  if (jobs.some(({ state }) => CHANGE_OTHER_DECKS.includes(state))) {
    yield* put(loadLightHierarchyAction())
    yield* put(loadDecksAction())
  }
  const others = jobs.filter(job => !checkIsGeneration(job))
  yield* showToastsForFinishedDecks(stream && !stream.isUnanswered ? [...others, stream.job] : others)
}

/** Without news it goes on: a language model may think for minutes before its next card. */
function* followStream(running: readonly PollingDeckState[]) {
  const stream = yield* loadStreamNotes(running)
  if (!stream || stream.isUnanswered) return
  const { job } = stream
  if ((yield* select(selectPollingDecks)).some(({ deckId }) => deckId === job.deckId)) {
    yield* put(addOrUpdatePollingDeckStateAction(job))
  }
}

/** Asks the service once. True when no job is left. */
export function* performDeckPoll() {
  const asked = yield* select(selectPollingDecks)
  if (!asked.length) return true
  const { response } = yield* callAPI(DecksAPI.getPollingDecks)
  if (!response) return false

  const listedIds = new Set(response.data.map(({ id }) => id))
  // A job that was started meanwhile may be missing from the answer without being done.
  const isDone = (job: PollingDeckState) => asked.includes(job) && !listedIds.has(job.deckId)
  const finished = (yield* select(selectPollingDecks)).filter(isDone)
  yield* takeOverProgress(response.data)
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
      // The jobs go on at the service, so they are asked for again.
      LogError(error, { prefix: 'Deck polling' })
    }
    yield* delay(pause)
    pause = Math.min(2 * pause, LONGEST_PAUSE)
  }
}

/** Follows the service's jobs for as long as there are any. */
export function* deckPollingWatcher() {
  while (true) {
    // Polling is already on when the coroutines of the decks had to start again.
    if (!(yield* select(selectIsPollingDecks))) yield* take(startDecksPollingAction)
    yield* race({ polling: call(deckPolling), stopped: take(stopDecksPollingAction) })
  }
}
