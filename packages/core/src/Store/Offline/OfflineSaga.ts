import { callAPIWithQueue } from '@core/API/callAPI'
import { GenericError } from '@core/DesignSystem/Alert/GenericError'
import type { Deck, DeckId } from '@core/Models/Deck'
import { IS_WEB } from '@core/Platform/Flags'
import { InternetStateManager } from '@core/Services/Connectivity/InternetStateManager'
import { LogError } from '@core/Services/CrashReporting/Log'
import { call, delay, fork, put, select, take, takeEvery, takeLatest } from 'typed-redux-saga'
import { anotherUserSignedInAction } from '../Auth/AuthActions'
import { checkIsSpacedRepetition } from '../Decks/Arrangement/updateOfflineDeckProgressImpl'
import {
  deckCardsChangedAction,
  deckLoadedAction,
  deckMovedAction,
  decksLoadedAction,
  decksRemovedAction,
  decksShownOfflineAction,
} from '../Decks/DeckEvents'
import {
  loadDecksSucceededAction,
  updateDeckSucceededAction,
  updateOfflineDeckNextAppearsAtAction,
  updateOfflineDeckProgressAction,
} from '../Decks/DecksActions'
import { DecksAPI } from '../Decks/DecksAPI'
import { DECKS_QUEUE } from '../Decks/DecksQueue'
import { selectAllDecks, selectDeck, selectRootDeck } from '../Decks/DecksSelectors'
import { setIsInternetConnectedAction } from '../Internet/InternetSlice'
import { AnswersOutbox, PAUSE_BETWEEN_ATTEMPTS } from '../Learning/AnswersOutbox'
import { StoreRegistry } from '../Utils/StoreRegistry'
import { NoteAttachmentsCacheManager } from './Attachments/NoteAttachmentsCacheManager'
import { forgetFormerUser, getCardDatabase } from './Database/cardDatabase'
import {
  deleteAllCards,
  deleteAllDeckCards,
  getDeckProgressFromTopCounters,
  getNextCardAppearsAt,
  getTopCounters,
} from './Database/cards'
import { getReviewLogs } from './Database/reviewLogs'
import { getDecksForPulling, getDecksWithOfflineMode } from './downloadState'
import { clearOfflineCacheAction } from './OfflineActions'
import {
  addToPullingDecksAction,
  type PullingDeck,
  selectIsOfflineTestEnabled,
  selectIsWiFiOnly,
  selectPullingDecks,
  setIsOfflineCacheCleaningAction,
  updatePullingDecksAction,
} from './OfflineSlice'
import { pullDeck } from './pullDeck'
import { sendReviewLogs } from './sendReviewLogs'

/** Milliseconds between the downloads of two decks, to keep the app responsive. */
export const PAUSE_BETWEEN_DECKS = 3000

const checkIsStudiedOffline = (deckId: DeckId) =>
  selectDeck(deckId)(StoreRegistry.getStore().getState())?.offlineModeEnabled === true

/** Users can limit downloads to Wi-Fi, since mobile data can cost money. */
const checkIsDownloadAllowed = () =>
  !selectIsWiFiOnly(StoreRegistry.getStore().getState()) || InternetStateManager.getInstance().isWiFi()

function* pullNextDeck({ id, force }: PullingDeck) {
  try {
    const checkIsWanted = () => checkIsStudiedOffline(id) && checkIsDownloadAllowed()
    yield* call(pullDeck, id, { force, checkIsWanted })
  } catch (error) {
    // The next load of the decks notices the missing cards and tries again.
    LogError(error, { prefix: 'Database' })
  }
  const [, ...others] = yield* select(selectPullingDecks)
  yield* put(updatePullingDecksAction(others))
}

/**
 * Downloads one deck after another. If a download must wait for Wi-Fi, the queue is emptied, and the next load of the
 * decks fills it again.
 */
function* pullDecks() {
  while (true) {
    for (let [next] = yield* select(selectPullingDecks); next; [next] = yield* select(selectPullingDecks)) {
      if (checkIsDownloadAllowed()) {
        yield* pullNextDeck(next)
        yield* delay(PAUSE_BETWEEN_DECKS)
      } else {
        yield* put(updatePullingDecksAction([]))
      }
    }
    yield* take(addToPullingDecksAction)
  }
}

/** Sends the grades first: otherwise the cards would come back in their old state. */
function* synchronise(decks: readonly Deck[]) {
  if (!getDecksWithOfflineMode(decks).length) return
  yield* call(AnswersOutbox.send)
  const found = yield* call(getDecksForPulling, decks, yield* select(selectPullingDecks))
  // Another load of the decks may have started the same download meanwhile.
  const [current] = yield* select(selectPullingDecks)
  const added = found.filter(({ id, force }) => !(force && current?.id === id))
  if (added.length) yield* put(addToPullingDecksAction(added))
}

function* removeDownloads(deckIds: readonly DeckId[]) {
  if (!deckIds.length) return
  const emptiedIds = yield* call(deleteAllDeckCards, yield* call(getCardDatabase), deckIds)
  yield* call(() => Promise.allSettled(emptiedIds.map(NoteAttachmentsCacheManager.clean)))
}

/** Decks that no longer need their download: offline study is off, or they are missing in a complete list. */
function findLeftDecks(
  before: readonly Deck[],
  loaded: readonly Deck[],
  checkIsListed: (deck: Deck) => boolean,
) {
  const loadedById = new Map(loaded.map(deck => [deck.id, deck]))
  return getDecksWithOfflineMode(before)
    .filter(deck => {
      const now = loadedById.get(deck.id)
      return now ? !now.offlineModeEnabled : checkIsListed(deck)
    })
    .map(({ id }) => id)
}

/**
 * The home screen loads only the decks outside folders. Without this, those in folders would keep the cards of an earlier
 * day, and a deck that another device has put into a folder would lose them.
 */
function* loadDecksInFolders(before: readonly Deck[], outside: readonly Deck[]) {
  const outsideIds = new Set(outside.map(({ id }) => id))
  const decks = getDecksWithOfflineMode(before).filter(({ id }) => !outsideIds.has(id))
  if (!decks.length) return []
  const ids = decks.map(({ id }) => id)
  const { response } = yield* callAPIWithQueue(DecksAPI.getDecks, DECKS_QUEUE, ids)
  // Without an answer, decks that were outside folders return to the store: the next load asks for them again.
  const formerlyOutside = decks.filter(({ folderId }) => !folderId)
  const decksData = response?.data ?? { decks: formerlyOutside, hierarchy: [], templates: [] }
  yield* put(loadDecksSucceededAction({ ids, decksData }))
  return decksData.decks
}

function* followLoadedDecks({ payload }: ReturnType<typeof decksLoadedAction>) {
  const { before, ids, folderId = null } = payload
  const isHome = !ids && folderId === null
  const inFolders = isHome ? yield* loadDecksInFolders(before, payload.loaded) : []
  const loaded = [...payload.loaded, ...inFolders]
  const checkIsListed = (deck: Deck) => !ids && (deck.folderId ?? null) === folderId
  yield* removeDownloads(findLeftDecks(before, loaded, checkIsListed))
  yield* synchronise(loaded)
}

function* followLoadedDeck({ payload }: ReturnType<typeof deckLoadedAction>) {
  const { deckId, before, loaded } = payload
  yield* removeDownloads(findLeftDecks(before ? [before] : [], loaded, () => true))
  yield* synchronise(loaded.filter(({ id }) => id === deckId))
}

/** Handles a switched-off deck here, since a later load cannot tell that it was studied offline. */
function* followUpdatedDecks({ payload }: ReturnType<typeof updateDeckSucceededAction>) {
  const decks = payload.decks.filter(deck => deck.isRootDeck && !deck.offlineModeEnabled)
  yield* removeDownloads(decks.map(({ id }) => id))
}

function* followRemovedDecks({ payload }: ReturnType<typeof decksRemovedAction>) {
  yield* removeDownloads(payload.decks.filter(deck => deck.offlineModeEnabled).map(({ id }) => id))
}

/** Cards are stored by the top deck of their tree, so both trees download again. */
function* followMovedDeck({ payload }: ReturnType<typeof deckMovedAction>) {
  const { deck, formerRoot, newRoot } = payload
  const moved = yield* select(selectDeck(deck.id))
  // Moving a top deck into or out of a folder changes nothing.
  if (deck.isRootDeck && moved?.isRootDeck) return
  if (deck.isRootDeck && deck.offlineModeEnabled) yield* removeDownloads([deck.id])
  const roots = [newRoot ?? moved, deck.isRootDeck ? undefined : formerRoot].filter(
    root => root !== undefined,
  )
  const added = getDecksWithOfflineMode(roots).map(({ id }) => ({ id, force: true }))
  if (added.length) yield* put(addToPullingDecksAction(added))
}

function* followChangedCards({ payload }: ReturnType<typeof deckCardsChangedAction>) {
  const { deckId, isEveryCardAffected } = payload
  const root = yield* select(selectRootDeck(yield* select(selectDeck(deckId))))
  if (!root?.offlineModeEnabled) return
  yield* put(addToPullingDecksAction({ id: root.id, force: isEveryCardAffected }))
}

/** Updates the counters from the cards on the device. */
function* followShownDecks({ payload }: ReturnType<typeof decksShownOfflineAction>) {
  for (const deck of getDecksWithOfflineMode(payload.decks)) {
    if (!checkIsSpacedRepetition(deck)) continue
    const { id: deckId, configuration } = deck
    const database = yield* call(getCardDatabase)
    const counters = yield* call(getTopCounters, database, deckId, configuration.newCards.newCardsPerDay)
    const params = getDeckProgressFromTopCounters(counters)
    yield* put(updateOfflineDeckProgressAction({ deckId, params, shouldUpdateMainProgress: false }))
    const nextCardAppearsAt = yield* call(getNextCardAppearsAt, database, deckId)
    yield* put(updateOfflineDeckNextAppearsAtAction({ deckId, nextCardAppearsAt }))
  }
}

const checkHasReviewLogs = async () => (await getReviewLogs(await getCardDatabase())).length > 0

function* followConnection({ payload: isConnected }: ReturnType<typeof setIsInternetConnectedAction>) {
  const decks = yield* select(selectAllDecks)
  if (!getDecksWithOfflineMode(decks).length) return
  if (!isConnected) {
    // The app detects a lost connection a moment after its start. Until then it shows the counters of the last day
    // online.
    yield* put(decksShownOfflineAction({ decks }))
    return
  }
  yield* synchronise(decks)
  // An attempt that started offline fails after the connection has returned, and no event would start a new one.
  for (let pause = PAUSE_BETWEEN_ATTEMPTS; yield* call(checkHasReviewLogs); pause *= 2) {
    yield* delay(pause)
    yield* call(AnswersOutbox.send)
  }
}

/** Always calls back, with an error if it failed, since the caller waits. */
function* clearOfflineCacheWorker({ payload }: ReturnType<typeof clearOfflineCacheAction>) {
  const { type = 'all', onComplete } = payload
  let failure: Error | undefined
  yield* put(setIsOfflineCacheCleaningAction(true))
  try {
    // The files first: on a full device, the database needs their room to become smaller.
    if (type !== 'db') yield* call(NoteAttachmentsCacheManager.clean)
    if (type !== 'attachments') yield* call(deleteAllCards, yield* call(getCardDatabase))
  } catch (error) {
    LogError(error, { prefix: 'Database' })
    failure = GenericError
  }
  yield* put(setIsOfflineCacheCleaningAction(false))
  onComplete(failure)
}

/** A failed deletion must not block offline study for the next user. */
const forgetSafely = (options?: Parameters<typeof forgetFormerUser>[0]) =>
  forgetFormerUser(options).catch(error => LogError(error, { prefix: 'Database' }))

/** Keeps the cards of selected decks on phones. Not used in browsers. */
export function* OfflineSaga() {
  // A sign-out ends the test mode.
  InternetStateManager.getInstance().setOfflineTestEnabled(yield* select(selectIsOfflineTestEnabled))
  if (IS_WEB) return
  AnswersOutbox.join({ send: sendReviewLogs })
  // This saga restarts after each sign-out.
  yield* fork(forgetSafely)
  yield* takeEvery(anotherUserSignedInAction, ({ payload }) => forgetSafely(payload))
  yield* takeEvery(decksLoadedAction, followLoadedDecks)
  yield* takeEvery(deckLoadedAction, followLoadedDeck)
  yield* takeEvery(updateDeckSucceededAction, followUpdatedDecks)
  yield* takeEvery(decksRemovedAction, followRemovedDecks)
  yield* takeEvery(deckMovedAction, followMovedDeck)
  yield* takeEvery(deckCardsChangedAction, followChangedCards)
  yield* takeEvery(decksShownOfflineAction, followShownDecks)
  yield* takeLatest(setIsInternetConnectedAction, followConnection)
  yield* takeEvery(clearOfflineCacheAction, clearOfflineCacheWorker)
  yield* fork(pullDecks)
}
