import type { ImageLayoutData, MaskRect } from '../types'

type RevealSortData<Mask> = { mask: Mask; index: number; angle: number; distance: number }

export function getMaskRevealSortData<Mask extends MaskRect>(
  mask: Mask,
  { containerWidth, containerHeight }: ImageLayoutData,
  index: number,
): RevealSortData<Mask> {
  const dx = mask.x + mask.width / 2 - containerWidth / 2
  const dy = mask.y + mask.height / 2 - containerHeight / 2
  const angle = Math.atan2(-dx, -dy)
  return { mask, index, angle: angle < 0 ? angle + 2 * Math.PI : angle, distance: dx ** 2 + dy ** 2 }
}

/** Counter-clockwise around the middle of the builder, from the top; on one ray from the inside out. */
export function sortMasksByRevealOrder<Mask extends MaskRect>(
  masks: readonly Mask[],
  imageData: ImageLayoutData,
): Mask[] {
  return masks
    .map((mask, index) => getMaskRevealSortData(mask, imageData, index))
    .sort((a, b) => a.angle - b.angle || a.distance - b.distance || a.index - b.index)
    .map(({ mask }) => mask)
}
