import { generateResizingCursor, getCursorCSS, RESIZE_CURSOR_BASE64 } from './cursors'

test.each([
  ['bottomRight', 0, 'nwse'],
  ['bottomRight', 45, 'ns'],
  ['bottomRight', 100, 'nesw'],
  ['bottomRight', -30, 'ew'],
  ['bottomRight', 350, 'nwse'],
  ['topRight', 0, 'nesw'],
  ['topRight', -400, 'ns'],
] as const)('the handle %s of a mask turned by %i degrees stretches along %s', (corner, degrees, cursor) => {
  const css = generateResizingCursor((degrees * Math.PI) / 180, corner)
  expect(css).toBe(getCursorCSS(RESIZE_CURSOR_BASE64[cursor]))
})

test('only the handles at the corners have a resizing cursor', () => {
  expect(generateResizingCursor(0, 'center')).toBe('')
})
