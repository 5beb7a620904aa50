import type { ImageOcclusionMask } from '@core/Models/ImageOcclusion'
import type { SharedValue } from 'react-native-reanimated'

export type MaskRect = { x: number; y: number; width: number; height: number }

/** A mask in the builder: lengths are points of the unzoomed builder, and the id is its own there. */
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

/** The layout with the zoom, whose values live on the UI thread. */
export type AnimatedImageData = ImageLayoutData & {
  scale: SharedValue<number>
  /** The zoom between gestures. */
  lastScale: SharedValue<number>
  positionX: SharedValue<number>
  positionY: SharedValue<number>
}
