import { getPages } from './getPages'

const write = (current: number, total: number) =>
  getPages(current, total)
    .map(item => (item === 'gap' ? '…' : `${item.page}${item.isDisabled ? '!' : ''}`))
    .join(' ')

test.each([
  [1, 1, '1'],
  [3, 10, '1 2 3 4 5 6 7 8 9 10'],
  [4, 30, '1 2 3 4 5 6 7 8 9 10 … 30!'],
  [12, 30, '1 … 10 11 12 13 14 … 30!'],
  [23, 30, '1 … 21 22 23 24 25 26 27 28 29 30'],
  [3, 11, '1 2 3 4 5 6 7 8 9 10 … 11!'],
  [4, 11, '1 2 3 4 5 6 7 8 9 10 11'],
  [5, 11, '1 … 2 3 4 5 6 7 8 9 10 11'],
])('page %d of %d', (current, total, expected) => {
  expect(write(current, total)).toBe(expected)
})
