import { getPopoverPlacement } from './getPopoverPlacement'

const window = { width: 400, height: 800 }
const content = { width: 200, height: 300 }
const anchorAt = (pageX: number, pageY: number) => ({ pageX, pageY, width: 40, height: 40 })

test.each([
  ['opens below, towards the right', anchorAt(20, 100), {}, { top: 140, left: 20 }],
  [
    'opens above, towards the left',
    anchorAt(300, 500),
    { verticalAlignment: 'up', horizontalAlignment: 'left' },
    { top: 200, left: 140 },
  ],
  [
    'keeps its offset on either side',
    anchorAt(20, 500),
    { verticalAlignment: 'up', verticalOffset: 16 },
    { top: 184, left: 20 },
  ],
  ['turns up near the bottom', anchorAt(20, 700), {}, { top: 400, verticalAlignment: 'up' }],
  ['turns left near the right edge', anchorAt(350, 100), {}, { left: 190, horizontalAlignment: 'left' }],
  [
    'stands beside its anchor',
    anchorAt(20, 300),
    { verticalAlignment: 'center', horizontalOffset: 8 },
    { top: 170, left: 68 },
  ],
  ['stays in the window beside its anchor', anchorAt(20, 0), { verticalAlignment: 'center' }, { top: 8 }],
  [
    'shrinks to the room that is there',
    anchorAt(20, 380),
    { content: { width: 200, height: 900 } },
    { top: 420, maxHeight: 372 },
  ],
  [
    'starts at the edge when it is wider than the window',
    anchorAt(300, 10),
    { content: { width: 600, height: 10 } },
    { left: 8 },
  ],
] as const)('%s', (_, anchor, options, placement) => {
  expect(getPopoverPlacement({ anchor, content, window, ...options })).toMatchObject(placement)
})
