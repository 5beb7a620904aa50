import { beforeSend } from './beforeSend'

const cases: [what: string, thrown: unknown, isSent: boolean][] = [
  ['an unknown error', new Error('Boom'), true],
  ['forbidden tracking', new Error('Tracking restricted'), false],
  ['forbidden tracking, by its code', { code: '@track_restricted', message: 'No' }, false],
  ['tracking that was never asked for', new Error('Tracking not determined'), true],
  ['a full disk under the settings', new Error('AsyncStorage: No space left on device'), false],
  ['a full disk elsewhere', new Error('No space left on device'), true],
]

test.each(cases)('%s', (_what, thrown, isSent) => {
  const message = thrown instanceof Error ? thrown.message : String(thrown)
  const event = {
    timestamp: 0,
    message,
    exception: { values: [{ type: 'Error', value: message }] },
    breadcrumbs: [],
  }
  expect(beforeSend(event, { originalException: thrown })).toBe(isSent ? event : null)
})
