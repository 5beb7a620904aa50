import type { ImageLayoutData, MaskRect, Zoom } from '../types'
import { transformMaskToAbsolute, transformMaskToRelative } from './imageSpace'

/** From the screen to the unzoomed builder. */
export function cancelImageFactor(rect: MaskRect, layout: ImageLayoutData, zoom: Zoom): MaskRect {
  const { scale, positionX, positionY } = zoom
  return {
    x: (rect.x - positionX + ((scale - 1) * layout.containerWidth) / 2) / scale,
    y: (rect.y - positionY + ((scale - 1) * layout.containerHeight) / 2) / scale,
    width: rect.width / scale,
    height: rect.height / scale,
  }
}

/** From the unzoomed builder to the screen. */
export function applyImageFactor(rect: MaskRect, layout: ImageLayoutData, zoom: Zoom): MaskRect {
  const { scale, positionX, positionY } = zoom
  return {
    x: rect.x + positionX + (scale - 1) * (rect.x - layout.containerWidth / 2),
    y: rect.y + positionY + (scale - 1) * (rect.y - layout.containerHeight / 2),
    width: rect.width * scale,
    height: rect.height * scale,
  }
}

/** Where something of the picture is seen in the builder. */
export const toScreen = (rect: MaskRect, layout: ImageLayoutData, zoom: Zoom) =>
  applyImageFactor(transformMaskToAbsolute(rect, layout), layout, zoom)

/** What of the picture lies under a part of the builder. */
export const toImage = (rect: MaskRect, layout: ImageLayoutData, zoom: Zoom) =>
  transformMaskToRelative(cancelImageFactor(rect, layout, zoom), layout)
