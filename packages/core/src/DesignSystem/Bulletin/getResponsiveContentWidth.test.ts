import { getResponsiveContentWidth } from './getResponsiveContentWidth'

test.each([
  ['medium', 320, 272],
  ['medium', 500, 420],
  ['large', 500, 425],
  ['large', 1000, 600],
  ['xLarge', 1000, 850],
  ['xLarge', 1200, 940],
  ['full', 320, '100%'],
] as const)('a %s sheet in a window of %d points is %s wide', (size, windowWidth, width) => {
  expect(getResponsiveContentWidth(size, windowWidth)).toBe(width)
})
