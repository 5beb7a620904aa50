import type { ImageOcclusionMask } from '@core/Models/ImageOcclusion'

export type Point = { x: number; y: number }
export type MaskRect = { x: number; y: number; width: number; height: number }
/** A rectangle that is turned about its middle, by degrees clockwise. */
export type MaskShape = MaskRect & { angle: number }

/** A mask in the builder. Like a stored one it is measured in pixels of the picture; the id is its own there. */
export type WorkingMask = ImageOcclusionMask & { id: string }

/** Where the picture stands in the builder: aspect-fitted and centred in its container. */
export type ImageLayoutData = {
  containerWidth: number
  containerHeight: number
  /** The picture's own size, in pixels. */
  actualWidth: number
  actualHeight: number
  /** The size at which it is drawn. */
  width: number
  height: number
}

/** The picture is drawn so many times larger about the middle of its container, and then moved by the position. */
export type Zoom = { scale: number; positionX: number; positionY: number }
