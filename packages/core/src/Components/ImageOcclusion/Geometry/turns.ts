import { MAX_SNAP_DEGREES_VELOCITY, MAX_SNAP_POINTS_VELOCITY, SNAP_DEGREES_OFFSET } from '../constants'
import type { MaskRect, MaskShape, Point } from '../types'

export const getCenter = ({ x, y, width, height }: MaskRect): Point => ({
  x: x + width / 2,
  y: y + height / 2,
})

/** Rotates a point around another, by degrees clockwise. */
export function rotatePoint({ x, y }: Point, center: Point, degrees: number): Point {
  const radians = (degrees * Math.PI) / 180
  const [cos, sin] = [Math.cos(radians), Math.sin(radians)]
  return {
    x: center.x + (x - center.x) * cos - (y - center.y) * sin,
    y: center.y + (x - center.x) * sin + (y - center.y) * cos,
  }
}

/** Whether a point lies on a rotated mask, or within a margin around it. */
export function checkIsOn(mask: MaskShape, point: Point, margin = 0) {
  const { x, y } = rotatePoint(point, getCenter(mask), -mask.angle)
  const isAcross = x >= mask.x - margin && x <= mask.x + mask.width + margin
  return isAcross && y >= mask.y - margin && y <= mask.y + mask.height + margin
}

/** The direction from one point to another, in degrees clockwise from the right. */
export const getDirection = (from: Point, to: Point) =>
  (Math.atan2(to.y - from.y, to.x - from.x) * 180) / Math.PI

export const getDistance = (a: Point, b: Point) => Math.hypot(b.x - a.x, b.y - a.y)

type Turn = {
  angle: number
  /** In points per second for a handle, in degrees per second for two fingers. */
  velocity: number
  /** The handle's distance from the middle of the mask. Undefined for two fingers. */
  distance?: number
}

/** Snaps the angle to a quarter turn if it is close to one and changes slowly. */
export function applySnapEffect({ angle, velocity, distance }: Turn): { angle: number; isSnapped: boolean } {
  const quarter = Math.round(angle / 90) * 90
  const isSlow = velocity < (distance === undefined ? MAX_SNAP_DEGREES_VELOCITY : MAX_SNAP_POINTS_VELOCITY)
  const isSnapped = isSlow && Math.abs(quarter - angle) < getTolerance(distance)
  return { angle: isSnapped ? quarter : angle, isSnapped }
}

/** In degrees. Smaller for distant handles, which move far with each degree. */
function getTolerance(distance = 0) {
  if (distance === 0) return SNAP_DEGREES_OFFSET
  return distance < 150 ? 3 - (distance / 150) * 1.1 : 1.9 - ((distance - 150) / 150) * 0.4
}

/**
 * How two fingers move, rotate and scale what is under them. Without a distance between them nothing rotates or scales.
 */
export function calculateTransformation(from: readonly [Point, Point], to: readonly [Point, Point]) {
  const [start, end] = [getDistance(...from), getDistance(...to)]
  const isFixed = start === 0 || end === 0
  const scale = isFixed ? 1 : end / start
  const rotation = isFixed ? 0 : getDirection(...to) - getDirection(...from)
  const move = (point: Point): Point => {
    const turned = rotatePoint(point, from[0], rotation)
    return {
      x: to[0].x + (turned.x - from[0].x) * scale,
      y: to[0].y + (turned.y - from[0].y) * scale,
    }
  }
  return { scale, rotation, move }
}
