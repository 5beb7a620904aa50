import type { ImageOcclusionMask } from '@core/Models/ImageOcclusion'

/** Masks that were found in the picture, not drawn, are told by it. */
export const AI_MASK_ID_PREFIX = 'ai_'

/** Unique among the masks of one open builder, and never the "0" that stands for none. */
export function createMaskId(): string {
  return String(Math.random() || createMaskId())
}

/** By it the texts of a card find their mask again after others were removed. Imported masks have no id. */
export const getMaskId = ({ id, group }: ImageOcclusionMask) => id ?? String(group)

export function nameMasks(masks: readonly ImageOcclusionMask[]) {
  const taken = new Set<string>()
  return masks.map(mask => {
    const id = taken.has(getMaskId(mask)) ? createMaskId() : getMaskId(mask)
    taken.add(id)
    return { ...mask, id }
  })
}
