import { type Corner, MIN_MASK_SIZE } from '../constants'
import type { MaskRect, MaskShape, Point } from '../types'
import { getCenter, rotatePoint } from './turns'

export const isLeft = (corner: Corner) => corner === 'topLeft' || corner === 'bottomLeft'
export const isTop = (corner: Corner) => corner === 'topLeft' || corner === 'topRight'

const getCorner = (isOnLeft: boolean, isOnTop: boolean): Corner =>
  isOnTop ? (isOnLeft ? 'topLeft' : 'topRight') : isOnLeft ? 'bottomLeft' : 'bottomRight'

/** A corner of the rectangle before its rotation. */
export const getCornerPoint = ({ x, y, width, height }: MaskRect, corner: Corner): Point => ({
  x: isLeft(corner) ? x : x + width,
  y: isTop(corner) ? y : y + height,
})

/** The mask between two points. */
export function drawMask(start: Point, end: Point): MaskRect {
  const width = Math.max(Math.abs(end.x - start.x), MIN_MASK_SIZE)
  const height = Math.max(Math.abs(end.y - start.y), MIN_MASK_SIZE)
  return {
    x: end.x < start.x ? start.x - width : start.x,
    y: end.y < start.y ? start.y - height : start.y,
    width,
    height,
  }
}

/**
 * The mask after a corner was dragged. The opposite corner keeps its place on screen, also for rotated masks. The
 * returned corner changes when it is dragged past the opposite one.
 */
export function resizeMask<Shape extends MaskShape>(mask: Shape, corner: Corner, drag: Point) {
  const center = getCenter(mask)
  const opposite = getCorner(!isLeft(corner), !isTop(corner))
  const held = rotatePoint(getCornerPoint(mask, opposite), center, mask.angle)
  const dragged = rotatePoint(getCornerPoint(mask, corner), center, mask.angle)
  const moved = { x: dragged.x + drag.x, y: dragged.y + drag.y }

  const newCenter = { x: (held.x + moved.x) / 2, y: (held.y + moved.y) / 2 }
  const a = rotatePoint(held, newCenter, -mask.angle)
  const b = rotatePoint(moved, newCenter, -mask.angle)
  const shape: Shape = {
    ...mask,
    x: Math.min(a.x, b.x),
    y: Math.min(a.y, b.y),
    width: Math.max(Math.abs(b.x - a.x), MIN_MASK_SIZE),
    height: Math.max(Math.abs(b.y - a.y), MIN_MASK_SIZE),
  }
  return { shape, corner: getCorner(b.x < a.x, b.y < a.y) }
}
