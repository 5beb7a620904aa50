import { prepareFbAnalyticsParams, stringifyMapValues } from './analyticsValues'

test('each service gets the values that it takes', () => {
  const values = { none: null, isNew: true, ids: [1, 2], name: 'deck', count: 5 }
  expect(prepareFbAnalyticsParams(values)).toEqual({ isNew: 'true', ids: '[1,2]', name: 'deck', count: 5 })
  expect(stringifyMapValues(values)).toEqual({
    none: null,
    isNew: 'true',
    ids: '1,2',
    name: 'deck',
    count: '5',
  })
})
