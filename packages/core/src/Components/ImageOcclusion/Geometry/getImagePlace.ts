import type { ImageLayoutData } from '../types'
import { getImageOffset } from './getImageOffset'

/** The style that puts a view exactly over the fitted picture. */
export function getImagePlace(imageData: ImageLayoutData) {
  const { x, y } = getImageOffset(imageData)
  return { left: x, top: y, width: imageData.width, height: imageData.height }
}
