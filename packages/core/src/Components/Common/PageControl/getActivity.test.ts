import { getActivity } from './getActivity'

const light = (position: number) => [0, 1, 2, 3].map(index => getActivity(index, 4, position))

it.each([
  ['a page', 2, [0, 0, 1, 0]],
  ['halfway between two pages', 1.5, [0, 0.5, 0.5, 0]],
  ['a looping pager between its last page and the first', 3.5, [0.5, 0, 0, 0.5]],
])('%s', (_, position, expected) => {
  expect(light(position)).toEqual(expected)
})
