import { SyncStorage } from '@core/Storage/SyncStorage'
import { SyncStorageKey } from '@core/Storage/SyncStorageKey'
import { getDatadogSessionSampleRate, getSampleRate } from './monitoringSettings'

beforeAll(() => SyncStorage.init())

test.each([
  [undefined, 20],
  ['', 20],
  ['35', 35],
  ['0', 0],
  ['some', 20],
])('a build that samples %j of the requests has %d percent', (override, expected) => {
  expect(getSampleRate(override, 20)).toBe(expected)
})

test('a tester’s switch has every session recorded', () => {
  const getRates = () => ['production', 'staging', 'test'].map(getDatadogSessionSampleRate)
  expect(getRates()).toEqual([10, 100, 0])
  SyncStorage.setBool(SyncStorageKey.DebugDatadogForceSessionSampling, true)
  expect(getRates()).toEqual([100, 100, 100])
})
