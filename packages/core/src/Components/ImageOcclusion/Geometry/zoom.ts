import { clamp } from '@core/Utils/clamp'
import { IO_IMAGE_SCALE_STEPS, IO_MAX_IMAGE_SCALE, IO_MIN_IMAGE_SCALE } from '../constants'
import type { ImageLayoutData, Point, Zoom } from '../types'
import { calculateTransformation } from './turns'

export const NO_ZOOM: Zoom = { scale: 1, positionX: 0, positionY: 0 }

/** The nearest zoom at which the picture still covers its container. */
export function settleZoom({ scale, positionX, positionY }: Zoom, layout: ImageLayoutData): Zoom {
  const settled = clamp(scale, IO_MIN_IMAGE_SCALE, IO_MAX_IMAGE_SCALE)
  const limitX = (layout.containerWidth * (settled - 1)) / 2
  const limitY = (layout.containerHeight * (settled - 1)) / 2
  return {
    scale: settled,
    positionX: clamp(positionX, -limitX, limitX),
    positionY: clamp(positionY, -limitY, limitY),
  }
}

export const getNextStep = (scale: number) =>
  IO_IMAGE_SCALE_STEPS.find(step => step > scale) ?? IO_MAX_IMAGE_SCALE
export const getPreviousStep = (scale: number) =>
  IO_IMAGE_SCALE_STEPS.findLast(step => step < scale) ?? IO_MIN_IMAGE_SCALE

/** Keeps what lies under the two fingers in place. The picture never rotates. */
export function pinchZoom(
  zoom: Zoom,
  from: readonly [Point, Point],
  to: readonly [Point, Point],
  layout: ImageLayoutData,
): Zoom {
  const factor = calculateTransformation(from, to).scale
  const getMiddle = ([a, b]: readonly [Point, Point]) => ({ x: (a.x + b.x) / 2, y: (a.y + b.y) / 2 })
  const [start, end] = [getMiddle(from), getMiddle(to)]
  const center = { x: layout.containerWidth / 2, y: layout.containerHeight / 2 }
  return {
    scale: zoom.scale * factor,
    positionX: end.x - center.x - (start.x - center.x - zoom.positionX) * factor,
    positionY: end.y - center.y - (start.y - center.y - zoom.positionY) * factor,
  }
}
