import { SyncStorage } from '@core/Storage/SyncStorage'
import { SyncStorageKey } from '@core/Storage/SyncStorageKey'
import { renderHook } from '@testing-library/react-native'
import { useEffect } from 'react'
import { recordLearnCompletion, takePendingAppRatingTrigger } from './learnCompletion'
import { askForAppRating, useAppRatingBulletinStore } from './useAppRatingBulletinStore'

const HOUR = 60 * 60 * 1000

beforeAll(() => SyncStorage.init())

async function complete(count: number, entries: Partial<Record<keyof typeof SyncStorageKey, string>> = {}) {
  for (const key of ['AppRatingHasLiked', 'AppRatingDislikeCount', 'AppRatingLastShownAt'] as const) {
    SyncStorage.set(SyncStorageKey[key], entries[key] ?? '')
  }
  SyncStorage.set(SyncStorageKey.AppRatingFiredTriggers, entries.AppRatingFiredTriggers ?? '')
  SyncStorage.setNumber(SyncStorageKey.NumberOfTimesCompletedLearn, count - 1)
  expect(recordLearnCompletion()).toBe(count)
  return (await takePendingAppRatingTrigger())?.triggerId
}

test.each<[string, number, Parameters<typeof complete>[1], boolean]>([
  ['the first session', 1, {}, true],
  ['the second', 2, {}, false],
  ['the third of a user who likes the app already', 3, { AppRatingHasLiked: 'true' }, false],
  ['the 21st of a user who likes it', 21, { AppRatingHasLiked: 'true' }, true],
  ['a session after two dislikes', 21, { AppRatingDislikeCount: '2' }, true],
  ['a session after three', 21, { AppRatingDislikeCount: '3' }, false],
  [
    'a session soon after the last question',
    21,
    { AppRatingLastShownAt: String(Date.now() - 47 * HOUR) },
    false,
  ],
  ['a session two days later', 21, { AppRatingLastShownAt: String(Date.now() - 48 * HOUR) }, true],
  ['a session that asked before', 21, { AppRatingFiredTriggers: '["cumulative-learn-21"]' }, false],
  ['a session with a damaged list', 21, { AppRatingFiredTriggers: '{' }, true],
])('%s: session %i, with %j, asks: %s', async (_, count, entries, isAsked) => {
  expect(await complete(count, entries)).toBe(isAsked ? `cumulative-learn-${count}` : undefined)
})

test('a question is asked once', async () => {
  expect(await complete(1)).toBe('cumulative-learn-1')
  expect(await takePendingAppRatingTrigger()).toBeUndefined()
  SyncStorage.setNumber(SyncStorageKey.NumberOfTimesCompletedLearn, 0)
  SyncStorage.remove(SyncStorageKey.AppRatingLastShownAt)
  recordLearnCompletion()
  expect(await takePendingAppRatingTrigger()).toBeUndefined()
})

test('users who leave the end of the session at once are asked as well', async () => {
  for (const key of [
    'NumberOfTimesCompletedLearn',
    'AppRatingLastShownAt',
    'AppRatingFiredTriggers',
  ] as const)
    SyncStorage.remove(SyncStorageKey[key])
  recordLearnCompletion()
  jest.useFakeTimers()
  const { unmount } = await renderHook(() => useEffect(askForAppRating, []))
  await unmount()
  await jest.advanceTimersByTimeAsync(800)
  expect(useAppRatingBulletinStore.getState().trigger).toMatchObject({ learnCount: 1 })
  jest.useRealTimers()
})
