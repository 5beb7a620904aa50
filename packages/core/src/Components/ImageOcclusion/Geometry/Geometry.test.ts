import { makeMutable } from 'react-native-reanimated'
import type { AnimatedImageData, ImageLayoutData, MaskRect } from '../types'
import { containImage } from './containImage'
import { expandMaskWithinImageBounds, rectsToMasks } from './detectedMasks'
import { prepareMaskForSending, prepareMaskForUsing, transformMaskToRelative } from './imageSpace'
import { sortMasksByRevealOrder } from './revealOrder'
import { applyImageFactor, cancelImageFactor } from './screenSpace'

const createLayout = (containerWidth: number, containerHeight: number, w: number, h: number) => ({
  containerWidth,
  containerHeight,
  actualWidth: w,
  actualHeight: h,
  ...containImage(containerWidth, containerHeight, w, h),
})

/** Drawn 200 × 150, with stripes of 25 above and below. */
const LANDSCAPE: ImageLayoutData = createLayout(200, 200, 400, 300)

const list = ({ x, y, width, height }: MaskRect) => [x, y, width, height]

test('a picture that has not loaded yet has no size', () => {
  expect(containImage(100, 0, 10, 10)).toEqual({ width: 0, height: 0 })
  expect(containImage(100, 100, 10, 0)).toEqual({ width: 0, height: 0 })
})

test('a mask keeps its place on the picture when it is stored and opened again', () => {
  expect(list(transformMaskToRelative(20, 45, 40, 30, LANDSCAPE))).toEqual([40, 40, 80, 60])

  const stored = { x: 40, y: 40, width: 80, height: 60, angle: 30, group: 2, front: 'Heart' }
  const opened = prepareMaskForUsing(stored, LANDSCAPE)
  expect(list(opened)).toEqual([20, 45, 40, 30])
  expect(prepareMaskForUsing(stored, LANDSCAPE).id).not.toBe(opened.id)
  expect(prepareMaskForSending(opened, LANDSCAPE)).toEqual({ ...stored, id: opened.id })
})

test('zoom and pan are undone by the way back', () => {
  const zoom = (scale: number, x: number, y: number): AnimatedImageData => ({
    ...LANDSCAPE,
    scale: makeMutable(scale),
    lastScale: makeMutable(scale),
    positionX: makeMutable(x),
    positionY: makeMutable(y),
  })
  expect(list(applyImageFactor(50, 50, 10, 10, zoom(2, 0, 0)))).toEqual([0, 0, 20, 20])
  expect(list(cancelImageFactor(0, 0, 20, 20, zoom(2, 0, 0)))).toEqual([50, 50, 10, 10])

  const moved = zoom(2.5, -12, 30)
  const onScreen = applyImageFactor(33, 44, 5, 6, moved)
  expect(list(cancelImageFactor(onScreen.x, onScreen.y, onScreen.width, onScreen.height, moved))).toEqual([
    33, 44, 5, 6,
  ])
})

test('a mask that was found at the edge grows inwards only', () => {
  const [mask] = rectsToMasks([{ x: 0, y: 0.5, width: 0.1, height: 0.1 }], LANDSCAPE, 3)
  expect(mask).toMatchObject({ x: 0, y: 97, width: 23, height: 21, group: 1, angle: 0 })
  expect(mask?.id).toMatch(/^ai_0\.\d+/)
  const top = expandMaskWithinImageBounds({ x: 50, y: 25, width: 10, height: 10 }, LANDSCAPE, 3)
  expect(list(top)).toEqual([47, 25, 16, 13])
})

test('masks appear counter-clockwise from the top, on one ray from the inside out', () => {
  const at = (name: string, x: number, y: number) => ({ name, x: x - 5, y: y - 5, width: 10, height: 10 })
  const masks = [
    at('right', 90, 50),
    at('bottom', 50, 90),
    at('far top', 50, 10),
    at('left', 10, 50),
    at('near top', 50, 30),
    at('near top, later', 50, 30),
  ]
  expect(sortMasksByRevealOrder(masks, createLayout(100, 100, 10, 10)).map(({ name }) => name)).toEqual([
    'near top',
    'near top, later',
    'far top',
    'left',
    'bottom',
    'right',
  ])
})
