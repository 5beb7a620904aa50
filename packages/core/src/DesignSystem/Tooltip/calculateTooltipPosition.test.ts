import { calculateTooltipPosition } from './calculateTooltipPosition'

const place = (
  anchor: [pageX: number, pageY: number],
  content: [width: number, height: number],
  options: Partial<Parameters<typeof calculateTooltipPosition>[0]> = {},
) => {
  const { position, placement, arrowLeft } = calculateTooltipPosition({
    anchorLayout: { pageX: anchor[0], pageY: anchor[1], width: 40, height: 20 },
    contentLayout: { width: content[0], height: content[1] },
    windowWidth: 400,
    windowHeight: 600,
    anchorVerticalOffset: 15,
    placement: 'top',
    isPlacementFixed: false,
    ...options,
  })
  return [placement, position.left, position.top, arrowLeft]
}

it('centres the bubble on its anchor, and moves it sideways at the edges of the window', () => {
  expect(place([180, 300], [100, 50])).toEqual(['top', 150, 235, 40])
  expect(place([350, 300], [100, 50])).toEqual(['top', 304, 235, 56])
  expect(place([10, 300], [100, 50])).toEqual(['top', -4, 235, 24])
  // The bubble is wider than the window, so its right edge decides.
  expect(place([180, 300], [500, 50])).toEqual(['top', -266, 235, 456])
})

it('opens above when there is no room below, unless the placement is fixed', () => {
  expect(place([180, 499], [100, 50], { placement: 'bottom' })).toEqual(['bottom', 150, 534, 40])
  expect(place([180, 500], [100, 50], { placement: 'bottom' })).toEqual(['top', 150, 435, 40])
  expect(place([180, 500], [100, 50], { placement: 'bottom', isPlacementFixed: true })[0]).toBe('bottom')
  expect(place([180, 20], [100, 50])).toEqual(['top', 150, -45, 40])
})

it('keeps an explanation inside the window', () => {
  expect(place([180, 20], [100, 50], { isKeptInWindow: true })).toEqual(['bottom', 150, 55, 40])
  expect(place([0, 300], [100, 50], { isKeptInWindow: true })).toEqual(['top', 8, 235, 8])
  expect(place([180, 300], [368, 700], { isKeptInWindow: true })).toEqual(['top', 16, 8, 174])
})
