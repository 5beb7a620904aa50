import type { ImageOcclusionMask } from '@core/Models/ImageOcclusion'

export type Point = { x: number; y: number }
export type MaskRect = { x: number; y: number; width: number; height: number }
/** A rectangle that is rotated around its centre, by degrees clockwise. */
export type MaskShape = MaskRect & { angle: number }

/** A mask in the builder, in pixels of the picture like a stored one, but always with an id. */
export type WorkingMask = ImageOcclusionMask & { id: string }

/** The position of the picture in the builder, fitted and centred. */
export type ImageLayoutData = {
  containerWidth: number
  containerHeight: number
  /** The picture's own size, in pixels. */
  actualWidth: number
  actualHeight: number
  /** The size on screen before the zoom. */
  width: number
  height: number
}

/** The picture is scaled around the centre of its container, and then moved. */
export type Zoom = { scale: number; positionX: number; positionY: number }
