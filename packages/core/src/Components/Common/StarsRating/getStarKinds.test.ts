import { getStarKinds } from './getStarKinds'

test.each([
  [0, '-----'],
  [3.24, '***--'],
  [3.25, '***/-'],
  [3.7, '****-'],
  [4.96, '*****'],
  [5, '*****'],
])('a rating of %d is drawn as %s', (value, expected) => {
  const signs = { full: '*', half: '/', empty: '-' }
  expect(
    getStarKinds(value)
      .map(kind => signs[kind])
      .join(''),
  ).toBe(expected)
})
