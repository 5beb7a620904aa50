import { SyncStorage } from '@core/Storage/SyncStorage'
import { SyncStorageKey } from '@core/Storage/SyncStorageKey'

beforeAll(() => SyncStorage.init())

const DAY = 24 * 60 * 60
const now = Math.floor(Date.now() / 1000)

test.each([
  ['the first start', undefined, 0, false],
  ['44 days', now - 44 * DAY - 60, 44, false],
  ['45 days', now - 45 * DAY - 60, 45, true],
  ['a clock that went back', now + 100 * DAY, -100, false],
])('a start after %s', (_name, last, days, isLong) => {
  if (last === undefined) SyncStorage.remove(SyncStorageKey.LastLaunchTimestamp)
  else SyncStorage.setNumber(SyncStorageKey.LastLaunchTimestamp, last)
  jest.isolateModules(() => {
    jest.doMock('@core/Storage/SyncStorage', () => ({ SyncStorage }))
    const { calculateDaysSinceLastLaunch, checkIsBackAfterLongTime } = require('./lastLaunch')
    expect(calculateDaysSinceLastLaunch()).toBe(days)
    // The time of this start is already stored.
    expect(calculateDaysSinceLastLaunch()).toBe(days)
    expect(checkIsBackAfterLongTime()).toBe(isLong)
  })
  expect(SyncStorage.getNumber(SyncStorageKey.LastLaunchTimestamp)).toBeGreaterThanOrEqual(now)
})
