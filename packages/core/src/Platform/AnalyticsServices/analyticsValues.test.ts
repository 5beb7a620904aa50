import { prepareFbAnalyticsParams, stringifyMapValues } from './analyticsValues'

test('each service gets only values of the types that it accepts', () => {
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
