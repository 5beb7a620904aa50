import { SentryAdapter } from '@core/Services/CrashReporting/SentryAdapter'
import { type Action, createAction } from '@reduxjs/toolkit'
import { runSaga, stdChannel, type Task } from 'redux-saga'
import { delay, take } from 'typed-redux-saga'
import { logOutSucceededAction } from './Auth/AuthActions'
import { addSagasAction, getRootSaga } from './getRootSaga'

const workAction = createAction<() => void>('test/work')

const starts = { steady: 0, broken: 0 }

function* steadySaga() {
  starts.steady += 1
  while (true) {
    const { payload: work } = yield* take(workAction)
    yield* delay(20)
    work()
  }
}

function brokenSaga(): Generator {
  starts.broken += 1
  throw new Error('Broken from the start')
}

jest.useFakeTimers()

let task: Task

function start(purge: () => Promise<void>) {
  const channel = stdChannel<Action>()
  const rootSaga = getRootSaga(purge, { steadySaga, brokenSaga })
  task = runSaga({ channel, dispatch: (action: Action) => channel.put(action) }, rootSaga)
  return (action: Action) => channel.put(action)
}

beforeEach(() => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined)
  SentryAdapter.clearReports()
  Object.assign(starts, { steady: 0, broken: 0 })
})
afterEach(() => {
  task.cancel()
  jest.restoreAllMocks()
})

test('a failing feature starts again, without hanging the app or stopping the others', async () => {
  const send = start(async () => undefined)
  const done = jest.fn()
  send(workAction(done))
  await jest.advanceTimersByTimeAsync(40)
  expect(starts).toEqual({ steady: 1, broken: 2 })
  expect(done).toHaveBeenCalledTimes(1)

  send(
    workAction(() => {
      throw new Error('Broken work')
    }),
  )
  await jest.advanceTimersByTimeAsync(40)
  send(workAction(done))
  await jest.advanceTimersByTimeAsync(40)
  expect(starts.steady).toBe(2)
  expect(done).toHaveBeenCalledTimes(2)
  expect(SentryAdapter.getReports().map(({ message }) => message)).toEqual([
    'Broken work',
    'Broken from the start',
    'Broken from the start',
  ])
})

test('a sign-out ends all work and starts each feature afresh, even when the purge fails', async () => {
  const purge = jest.fn(async () => {
    await new Promise(resolve => setTimeout(resolve, 10))
    throw new Error('Disk full')
  })
  const send = start(purge)
  const [before, after] = [jest.fn(), jest.fn()]
  send(workAction(before))
  send(logOutSucceededAction())
  send(workAction(after))
  await jest.advanceTimersByTimeAsync(60)
  expect(before).not.toHaveBeenCalled()
  expect(after).toHaveBeenCalledTimes(1)

  send(logOutSucceededAction())
  await jest.advanceTimersByTimeAsync(20)
  expect(starts.steady).toBe(3)
  expect(purge).toHaveBeenCalledTimes(2)
})

test('a feature that comes later stops no other, runs once, and starts again after a sign-out', async () => {
  const send = start(async () => undefined)
  const later = jest.fn()
  const createLater = (name: string) =>
    function* laterSaga() {
      while (true) {
        yield* take(workAction)
        later(name)
      }
    }
  send(addSagasAction({ first: createLater('first') }))
  send(addSagasAction({ first: createLater('first again'), second: createLater('second') }))
  send(workAction(jest.fn()))
  send(logOutSucceededAction())
  await jest.advanceTimersByTimeAsync(0)
  send(workAction(jest.fn()))
  expect(later.mock.calls.flat()).toEqual(['first', 'second', 'first', 'second'])
})
