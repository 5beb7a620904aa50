import { moveArrayItem } from './moveArrayItem'

test.each([
  [0, 2, 'bca'],
  [2, 0, 'cab'],
  [1, 1, 'abc'],
  [5, 0, 'abc'],
  [0, 10, 'bca'],
])('an item moves from %i to %i: %s', (from, to, expected) => {
  const list = ['a', 'b', 'c']
  expect(moveArrayItem(list, from, to).join('')).toBe(expected)
  expect(list).toEqual(['a', 'b', 'c'])
})
