import { clamp } from '@core/Utils/clamp'
import type { ImageLayoutData, MaskRect, MaskShape } from '../types'
import { getImageOffset } from './getImageOffset'
import { checkIsOn, getCenter } from './turns'

/** Converts points of the unzoomed builder to pixels of the picture, the stored form. */
export function transformMaskToRelative(rect: MaskRect, imageData: ImageLayoutData): MaskRect {
  const offset = getImageOffset(imageData)
  const scaleX = imageData.actualWidth / imageData.width
  const scaleY = imageData.actualHeight / imageData.height
  return {
    x: (rect.x - offset.x) * scaleX,
    y: (rect.y - offset.y) * scaleY,
    width: rect.width * scaleX,
    height: rect.height * scaleY,
  }
}

/** Converts pixels of the picture to points of the unzoomed builder. */
export function transformMaskToAbsolute(rect: MaskRect, imageData: ImageLayoutData): MaskRect {
  const offset = getImageOffset(imageData)
  const scaleX = imageData.width / imageData.actualWidth
  const scaleY = imageData.height / imageData.actualHeight
  return {
    x: rect.x * scaleX + offset.x,
    y: rect.y * scaleY + offset.y,
    width: rect.width * scaleX,
    height: rect.height * scaleY,
  }
}

/** Whether a mask, in pixels of the picture, covers any part of it. */
export function checkIsOnPicture(mask: MaskShape, { actualWidth, actualHeight }: ImageLayoutData) {
  const { x, y } = getCenter(mask)
  return checkIsOn(mask, { x: clamp(x, 0, actualWidth), y: clamp(y, 0, actualHeight) })
}
