import { getStartGraphicFrame } from './getStartGraphicFrame'

const TEXT_HEIGHT = 330

test.each([
  ['phone', { width: 390, height: 844, isTablet: false, isWeb: false }],
  ['small phone', { width: 320, height: 568, isTablet: false, isWeb: false }],
  ['tablet', { width: 1024, height: 1366, isTablet: true, isWeb: false }],
  ['tablet on its side', { width: 1366, height: 1024, isTablet: true, isWeb: false }],
  ['desktop', { width: 1280, height: 720, isTablet: false, isWeb: true }],
  ['very wide desktop', { width: 2560, height: 900, isTablet: false, isWeb: true }],
])('on a %s the graphic stands in the middle, above the words', (_, window) => {
  const frame = getStartGraphicFrame(window)
  if (!frame) throw new Error('There is room for a graphic')
  expect(frame.left * 2 + frame.width).toBeCloseTo(window.width)
  expect(frame.left).toBeGreaterThanOrEqual(0)
  expect(frame.top + (frame.width * 548) / 390).toBeLessThanOrEqual(window.height - TEXT_HEIGHT)
})

test('a phone on its side has room for the words alone', () => {
  expect(getStartGraphicFrame({ width: 844, height: 390, isTablet: true, isWeb: false })).toBeUndefined()
})
