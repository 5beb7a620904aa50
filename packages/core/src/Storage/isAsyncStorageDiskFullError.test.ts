import { isAsyncStorageDiskFullError } from './isAsyncStorageDiskFullError'

const report = (value: string, filename: string) => ({
  exception: { values: [{ type: 'Error', value, stacktrace: { frames: [{ filename }] } }] },
})

test.each([
  ['ENOSPC', false, false],
  ['ENOSPC', true, true],
  [new Error('You can\'t save the file because the volume "Data" is out of space.'), true, true],
  [Object.assign(new Error('Failed'), { name: 'QuotaExceededError' }), true, true],
  [new Error('Network request failed'), true, false],
  [new Error('SQLITE_FULL in AsyncStorage'), false, true],
  [report('database or disk is full', 'RNCAsyncStorage.mm'), false, true],
  [report('database or disk is full', 'Cards.ts'), false, false],
  [undefined, true, false],
])('%s, from a write: %s → %s', (error, fromAsyncStorageWrite, expected) => {
  expect(isAsyncStorageDiskFullError(error, { fromAsyncStorageWrite })).toBe(expected)
})
