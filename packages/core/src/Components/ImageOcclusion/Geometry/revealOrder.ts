import type { MaskRect } from '../types'

/** Sorted counter-clockwise around the picture's centre, from the top; on the same ray from the inside out. */
export function sortMasksByRevealOrder<Mask extends MaskRect>(
  masks: readonly Mask[],
  picture: { actualWidth: number; actualHeight: number },
): Mask[] {
  return masks
    .map(mask => {
      const dx = mask.x + mask.width / 2 - picture.actualWidth / 2
      const dy = mask.y + mask.height / 2 - picture.actualHeight / 2
      const angle = Math.atan2(-dx, -dy)
      return { mask, angle: angle < 0 ? angle + 2 * Math.PI : angle, distance: dx ** 2 + dy ** 2 }
    })
    .sort((a, b) => a.angle - b.angle || a.distance - b.distance)
    .map(({ mask }) => mask)
}
