import { CORNERS, type Corner, IO_MASK_CORNER_SIZE } from '../constants'
import { getCornerPoint, isLeft, isTop } from '../Geometry/changeShape'
import { checkIsOn, getCenter, getDistance, rotatePoint } from '../Geometry/turns'
import type { MaskShape, Point } from '../types'

/** A mask as shown in the builder. */
export type ShownMask = MaskShape & { id: string }

export type Target =
  | { kind: 'corner'; corner: Corner; mask: ShownMask }
  | { kind: 'turn'; mask: ShownMask }
  | { kind: 'mask'; mask: ShownMask }

type Options = {
  masks: readonly ShownMask[]
  focusedId: string
  /** Fingers need larger targets than a mouse, and turn a mask by its button. */
  isTouch: boolean
}

/** The distance of the rotation button's centre from the top right corner, in both directions. */
export const ROTATION_BUTTON_DISTANCE = 18
const ROTATION_BUTTON_REACH = 16

/** How far a handle reaches outside its corner and into the mask. */
const HANDLE_OUTSIDE = IO_MASK_CORNER_SIZE / 2 + 1
const HANDLE_INSIDE = IO_MASK_CORNER_SIZE / 2 - 1
/** For fingers, the band around a handle belongs to the handle; with a mouse, it turns the mask. */
const BAND_OUTSIDE = HANDLE_OUTSIDE + IO_MASK_CORNER_SIZE
const FINGER_INSIDE = HANDLE_INSIDE + IO_MASK_CORNER_SIZE
const FINGER_MARGIN = IO_MASK_CORNER_SIZE / 2

export const checkHasHandles = ({ width, height }: MaskShape) =>
  width > IO_MASK_CORNER_SIZE || height > IO_MASK_CORNER_SIZE

/** What a press grabs: first a handle of the focused mask, then the topmost mask. */
export function findTarget(point: Point, { masks, focusedId, isTouch }: Options): Target | undefined {
  const focused = masks.find(({ id }) => id === focusedId)
  if (focused) {
    const handle = findHandle(point, focused, isTouch)
    if (handle) return handle
  }
  const margin = isTouch ? FINGER_MARGIN : 0
  const isHit = (mask: ShownMask) => checkIsOn(mask, point, margin)
  // The focused mask lies above the others.
  const mask = focused && isHit(focused) ? focused : masks.findLast(isHit)
  return mask && { kind: 'mask', mask }
}

function findHandle(point: Point, mask: ShownMask, isTouch: boolean): Target | undefined {
  const local = rotatePoint(point, getCenter(mask), -mask.angle)
  const button = { x: mask.x + mask.width + ROTATION_BUTTON_DISTANCE, y: mask.y - ROTATION_BUTTON_DISTANCE }
  if (isTouch && getDistance(local, button) < ROTATION_BUTTON_REACH) return { kind: 'turn', mask }
  if (!checkHasHandles(mask)) return

  // The middle third of a small mask stays free for moving it.
  const findCorner = (outside: number, inside: number) =>
    CORNERS.findLast(corner => {
      const { x, y } = getCornerPoint(mask, corner)
      const across = isLeft(corner) ? x - local.x : local.x - x
      const down = isTop(corner) ? y - local.y : local.y - y
      const isOutside = across > outside || down > outside
      return (
        !isOutside &&
        across >= -Math.min(inside, mask.width / 3) &&
        down >= -Math.min(inside, mask.height / 3)
      )
    })
  const corner = isTouch ? findCorner(BAND_OUTSIDE, FINGER_INSIDE) : findCorner(HANDLE_OUTSIDE, HANDLE_INSIDE)
  if (corner) return { kind: 'corner', corner, mask }
  return !isTouch && findCorner(BAND_OUTSIDE, HANDLE_INSIDE) ? { kind: 'turn', mask } : undefined
}
