import type { ImageLayoutData, MaskRect, Zoom } from '../types'
import { transformMaskToAbsolute, transformMaskToRelative } from './imageSpace'

/** Converts points on screen to points of the unzoomed builder. */
export function cancelImageFactor(rect: MaskRect, layout: ImageLayoutData, zoom: Zoom): MaskRect {
  const { scale, positionX, positionY } = zoom
  return {
    x: (rect.x - positionX + ((scale - 1) * layout.containerWidth) / 2) / scale,
    y: (rect.y - positionY + ((scale - 1) * layout.containerHeight) / 2) / scale,
    width: rect.width / scale,
    height: rect.height / scale,
  }
}

/** Converts points of the unzoomed builder to points on screen. */
export function applyImageFactor(rect: MaskRect, layout: ImageLayoutData, zoom: Zoom): MaskRect {
  const { scale, positionX, positionY } = zoom
  return {
    x: rect.x + positionX + (scale - 1) * (rect.x - layout.containerWidth / 2),
    y: rect.y + positionY + (scale - 1) * (rect.y - layout.containerHeight / 2),
    width: rect.width * scale,
    height: rect.height * scale,
  }
}

/** Converts pixels of the picture to points on screen. */
export const toScreen = (rect: MaskRect, layout: ImageLayoutData, zoom: Zoom) =>
  applyImageFactor(transformMaskToAbsolute(rect, layout), layout, zoom)

/** Converts points on screen to pixels of the picture. */
export const toImage = (rect: MaskRect, layout: ImageLayoutData, zoom: Zoom) =>
  transformMaskToRelative(cancelImageFactor(rect, layout, zoom), layout)
