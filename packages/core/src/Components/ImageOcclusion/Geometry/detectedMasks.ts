import type { ImageLayoutData, MaskRect, WorkingMask } from '../types'
import { AI_MASK_ID_PREFIX, createMaskId } from './createMaskId'

type Size = { width: number; height: number }

/** Enlarges a mask on every side, up to the edges of the picture. */
function expandMaskWithinImageBounds(rect: MaskRect, picture: Size, padding: number): MaskRect {
  const x = Math.max(0, rect.x - padding)
  const y = Math.max(0, rect.y - padding)
  const right = Math.min(picture.width, rect.x + rect.width + padding)
  const bottom = Math.min(picture.height, rect.y + rect.height + padding)
  return { x, y, width: right - x, height: bottom - y }
}

/**
 * Masks for detected rectangles, which are given as fractions of the picture's size. The padding is in points of the
 * unzoomed builder.
 */
export function rectsToMasks(
  rects: readonly MaskRect[],
  { actualWidth, actualHeight, width }: ImageLayoutData,
  padding: number,
): WorkingMask[] {
  return rects.map(rect => {
    const found = {
      x: rect.x * actualWidth,
      y: rect.y * actualHeight,
      width: rect.width * actualWidth,
      height: rect.height * actualHeight,
    }
    const picture = { width: actualWidth, height: actualHeight }
    const mask = expandMaskWithinImageBounds(found, picture, (padding * actualWidth) / width)
    return { ...mask, id: AI_MASK_ID_PREFIX + createMaskId(), group: 1, angle: 0 }
  })
}
