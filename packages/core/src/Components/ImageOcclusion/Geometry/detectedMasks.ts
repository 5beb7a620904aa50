import type { ImageLayoutData, MaskRect, WorkingMask } from '../types'
import { AI_MASK_ID_PREFIX, createMaskId } from './createMaskId'
import { getImageOffset } from './getImageOffset'
import { transformMaskToAbsolute } from './imageSpace'

/** Grows a mask on every side, but never beyond the picture. */
export function expandMaskWithinImageBounds<Mask extends MaskRect>(
  mask: Mask,
  imageData: ImageLayoutData,
  padding: number,
): Mask {
  const offset = getImageOffset(imageData)
  const x = Math.max(offset.x, mask.x - padding)
  const y = Math.max(offset.y, mask.y - padding)
  const right = Math.min(offset.x + imageData.width, mask.x + mask.width + padding)
  const bottom = Math.min(offset.y + imageData.height, mask.y + mask.height + padding)
  return { ...mask, x, y, width: right - x, height: bottom - y }
}

/** Masks for rectangles that were found in the picture, given as fractions of its size. */
export function rectsToMasks(
  rects: readonly MaskRect[],
  imageData: ImageLayoutData,
  padding: number,
): WorkingMask[] {
  const { actualWidth, actualHeight } = imageData
  return rects.map(({ x, y, width, height }) => {
    const rect = transformMaskToAbsolute(
      x * actualWidth,
      y * actualHeight,
      width * actualWidth,
      height * actualHeight,
      imageData,
    )
    const mask = { ...rect, id: AI_MASK_ID_PREFIX + createMaskId(), group: 1, angle: 0 }
    return expandMaskWithinImageBounds(mask, imageData, padding)
  })
}
