import type { AnimatedImageData, MaskRect } from '../types'

/** From the screen to the unzoomed builder. Also runs inside gestures. */
export function cancelImageFactor(
  x: number,
  y: number,
  width: number,
  height: number,
  { scale, positionX, positionY, containerWidth, containerHeight }: AnimatedImageData,
): MaskRect {
  'worklet'
  const factor = scale.value
  return {
    x: (x - positionX.value + ((factor - 1) * containerWidth) / 2) / factor,
    y: (y - positionY.value + ((factor - 1) * containerHeight) / 2) / factor,
    width: width / factor,
    height: height / factor,
  }
}

/** From the unzoomed builder to the screen. Also runs inside gestures. */
export function applyImageFactor(
  x: number,
  y: number,
  width: number,
  height: number,
  { scale, positionX, positionY, containerWidth, containerHeight }: AnimatedImageData,
): MaskRect {
  'worklet'
  const factor = scale.value
  return {
    x: x + positionX.value + (factor - 1) * (x - containerWidth / 2),
    y: y + positionY.value + (factor - 1) * (y - containerHeight / 2),
    width: width * factor,
    height: height * factor,
  }
}
