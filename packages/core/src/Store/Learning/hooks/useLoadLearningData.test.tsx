import type { Deck } from '@core/Models/Deck'
import { AlgorithmType } from '@core/Models/DeckEnums'
import { buildCard } from '@core/Testing/Builders/buildCard'
import { buildDeck, buildSpeedLearningDeck } from '@core/Testing/Builders/buildDeck'
import { recordAlerts } from '@core/Testing/recordAlerts'
import { renderWithStore } from '@core/Testing/renderWithStore'
import { act } from '@testing-library/react-native'
import { AppState } from 'react-native'
import { deckCardsChangedAction } from '../../Decks/DeckEvents'
import { loadDeckAction, loadDeckSucceededAction } from '../../Decks/DecksActions'
import { setIsInternetConnectedAction } from '../../Internet/InternetSlice'
import { closeSessionAction, loadLearningDataAction } from '../LearningActions'
import type { LearningData } from '../learningSchemas'
import { useLoadLearningData } from './useLoadLearningData'

// The test has a single screen, always in front.
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useFocusEffect: (effect: () => void) => jest.requireActual('react').useEffect(effect, [effect]),
}))

const card: LearningData = {
  card: buildCard(),
  algorithmType: AlgorithmType.speedLearning,
  isUndoActionAvailable: false,
  topCounters: null,
  errorType: null,
}
const done: LearningData = {
  algorithmType: AlgorithmType.speedLearning,
  isUndoActionAvailable: false,
  errorType: 'allCardsLearned',
}

type Loader = ReturnType<typeof useLoadLearningData>

const onPreloaded = jest.fn()

function LoaderHolder({ onRender }: { onRender: (loader: Loader) => void }) {
  onRender(useLoadLearningData(1, true, onPreloaded))
  return null
}

let alerts: ReturnType<typeof recordAlerts>
beforeEach(() => {
  alerts = recordAlerts()
})
afterEach(() => alerts.disconnect())

/** `current` is the deck as the service has it. */
async function openDeck(deck: Deck = buildSpeedLearningDeck(), current = deck) {
  let loader: Loader | undefined
  const follow = jest.spyOn(AppState, 'addEventListener').mockClear()
  const { actions, store, unmount } = await renderWithStore(
    <LoaderHolder
      onRender={current => {
        loader = current
      }}
    />,
    { state: { decks: { decks: [deck] } } },
  )
  const getLoads = () => actions.filter(loadLearningDataAction.match).map(({ payload }) => payload)
  const onLoaded = jest.fn()
  return {
    onLoaded,
    getLoads,
    press: () => act(async () => loader?.loadLearningData(onLoaded)),
    answer: (data: LearningData) =>
      act(async () => {
        getLoads().at(-1)?.onComplete({ data })
        const [loadDeck] = actions.filter(loadDeckAction.match)
        if (!loadDeck) return
        store.dispatch(loadDeckSucceededAction({ decks: [current], hierarchy: [], templates: [] }))
        loadDeck.payload.onComplete?.({ data: current })
      }),
    checkIsLoading: () => loader?.isLoadingLearningData,
    setConnected: (isConnected: boolean) =>
      act(async () => void store.dispatch(setIsInternetConnectedAction(isConnected))),
    changeCards: () => store.dispatch(deckCardsChangedAction({ deckId: 1, isEveryCardAffected: false })),
    endSession: () => store.dispatch(closeSessionAction({ deckId: 1 })),
    leave: unmount,
    returnToApp: () =>
      act(async () => {
        for (const state of ['background', 'active'] as const) {
          for (const [, listener] of follow.mock.calls) listener(state)
        }
      }),
  }
}

test('a session begins at once with what was loaded ahead, and only one does', async () => {
  const { press, answer, getLoads, onLoaded } = await openDeck()
  await answer(card)
  await press()
  expect(onLoaded).toHaveBeenCalledWith(card, getLoads()[0]?.learnStartTimestamp)
  await press()
  expect(onLoaded).toHaveBeenCalledTimes(1)
  expect(getLoads()).toHaveLength(2)
})

test('a press waits for the cards that are on their way, also if a new note arrives meanwhile', async () => {
  const { press, answer, changeCards, getLoads, onLoaded, checkIsLoading } = await openDeck()
  await press()
  await press()
  expect(checkIsLoading()).toBe(true)
  changeCards()
  await answer(card)
  expect(onLoaded).toHaveBeenCalledTimes(1)
  expect([getLoads().length, checkIsLoading()]).toEqual([1, false])
})

test.each([
  { when: 'the cards loaded ahead are on their way', isLoadedAgain: false },
  { when: 'the cards are loaded again', isLoadedAgain: true },
])('no session opens for a user who has left while $when', async ({ isLoadedAgain }) => {
  const { press, answer, leave, onLoaded } = await openDeck()
  await press()
  if (isLoadedAgain) await answer(done)
  await leave()
  await answer(isLoadedAgain ? done : card)
  expect([onLoaded.mock.calls, alerts.shown]).toEqual([[], []])
})

test.each([
  { totalCardsCount: 20, frozenCardsCount: 0, title: 'Completed for today' },
  { totalCardsCount: 20, frozenCardsCount: 20, title: 'Frozen' },
  { totalCardsCount: 0, frozenCardsCount: 0, title: 'No cards added yet' },
])('a deck without cards for today says why: $title', async ({ title, ...counts }) => {
  const deck = buildSpeedLearningDeck(counts)
  const { press, answer, getLoads, onLoaded, checkIsLoading } = await openDeck(deck)
  await press()
  await answer(done)
  expect(getLoads()).toHaveLength(2)
  await answer(done)
  expect(alerts.shown).toMatchObject([['show', { title }]])
  expect([onLoaded.mock.calls.length, checkIsLoading()]).toEqual([0, false])
})

test('cards that were studied elsewhere since the deck was loaded are no error', async () => {
  const { press, answer } = await openDeck(buildDeck(), buildDeck({ learntTodayCount: 10 }))
  await press()
  await answer(done)
  await answer(done)
  expect(alerts.shown).toMatchObject([['show', { title: 'Completed for today' }]])
})

test('cards that were loaded before a change of the notes are loaded again', async () => {
  const { press, answer, changeCards, returnToApp, getLoads, onLoaded } = await openDeck()
  await answer(card)
  changeCards()
  await press()
  expect([getLoads().length, onLoaded.mock.calls.length]).toEqual([2, 0])
  await answer(card)
  expect(onLoaded).toHaveBeenCalledTimes(1)

  await returnToApp()
  await answer(card)
  await press()
  expect([getLoads().length, onLoaded.mock.calls.length]).toEqual([3, 2])
})

test('on a bad line, a session begins with what was loaded before the return to the app', async () => {
  const { press, answer, returnToApp, getLoads, onLoaded, checkIsLoading } = await openDeck()
  await answer(card)
  await returnToApp()
  await press()
  await act(async () => getLoads()[1]?.onComplete({ error: new Error('No connection') }))
  expect(onLoaded).toHaveBeenCalledWith(card, getLoads()[0]?.learnStartTimestamp)
  expect([getLoads().length, checkIsLoading()]).toEqual([2, false])
})

test('a press does not wait long for newer cards than those from before the return to the app', async () => {
  const { press, answer, returnToApp, endSession, getLoads, onLoaded } = await openDeck()
  await answer(card)
  await returnToApp()
  jest.useFakeTimers()
  await act(() => jest.advanceTimersByTimeAsync(3000))
  await press()
  // A slow line needs this long. Another device may have done the older cards.
  await act(() => jest.advanceTimersByTimeAsync(1000))
  expect(onLoaded).not.toHaveBeenCalled()
  await act(() => jest.advanceTimersByTimeAsync(1000))
  jest.useRealTimers()
  expect(onLoaded).toHaveBeenCalledWith(card, getLoads()[0]?.learnStartTimestamp)

  // The newer cards come during study, and have been graded when it ends.
  await answer(card)
  endSession()
  await press()
  expect([getLoads().length, onLoaded.mock.calls.length]).toEqual([3, 1])
})

test('on a slow line, a press after a change of the notes waits for the cards that are on their way', async () => {
  const { press, answer, changeCards, returnToApp, getLoads, onLoaded } = await openDeck()
  await answer(card)
  changeCards()
  await returnToApp()
  jest.useFakeTimers()
  await press()
  await act(() => jest.advanceTimersByTimeAsync(6000))
  jest.useRealTimers()
  await answer(card)
  expect([getLoads().length, onLoaded.mock.calls.length]).toEqual([2, 1])
})

test('a card that was studied on another device meanwhile opens no session', async () => {
  const { press, answer, returnToApp, onLoaded } = await openDeck()
  await answer(card)
  await returnToApp()
  await answer(done)
  await press()
  await answer(done)
  expect(onLoaded).not.toHaveBeenCalled()
  expect(alerts.shown).toMatchObject([['show', { title: 'Completed for today' }]])
})

test('cards from the device open no session once the connection is back', async () => {
  const { press, answer, setConnected, getLoads, onLoaded } = await openDeck()
  await setConnected(false)
  await answer({ ...card, isFromDevice: true })
  await setConnected(true)
  await press()
  expect([getLoads().length, onLoaded.mock.calls.length]).toEqual([2, 0])
  await answer(card)
  expect(onLoaded).toHaveBeenCalledWith(card, expect.anything())
})
