import type { ImageOcclusionMask } from '@core/Models/ImageOcclusion'
import type { ImageLayoutData, MaskRect, WorkingMask } from '../types'
import { createMaskId } from './createMaskId'
import { getImageOffset } from './getImageOffset'

/** From points of the unzoomed builder to pixels of the picture, the stored form. */
export function transformMaskToRelative(
  x: number,
  y: number,
  width: number,
  height: number,
  imageData: ImageLayoutData,
): MaskRect {
  const offset = getImageOffset(imageData)
  const scaleX = imageData.actualWidth / imageData.width
  const scaleY = imageData.actualHeight / imageData.height
  return {
    x: (x - offset.x) * scaleX,
    y: (y - offset.y) * scaleY,
    width: width * scaleX,
    height: height * scaleY,
  }
}

/** The way back, from pixels of the picture to points of the unzoomed builder. */
export function transformMaskToAbsolute(
  x: number,
  y: number,
  width: number,
  height: number,
  imageData: ImageLayoutData,
): MaskRect {
  const offset = getImageOffset(imageData)
  const scaleX = imageData.width / imageData.actualWidth
  const scaleY = imageData.height / imageData.actualHeight
  return {
    x: x * scaleX + offset.x,
    y: y * scaleY + offset.y,
    width: width * scaleX,
    height: height * scaleY,
  }
}

export const prepareMaskForSending = (mask: WorkingMask, imageData: ImageLayoutData): WorkingMask => ({
  ...mask,
  ...transformMaskToRelative(mask.x, mask.y, mask.width, mask.height, imageData),
})

export const prepareMaskForUsing = (mask: ImageOcclusionMask, imageData: ImageLayoutData): WorkingMask => ({
  ...mask,
  ...transformMaskToAbsolute(mask.x, mask.y, mask.width, mask.height, imageData),
  id: createMaskId(),
})
