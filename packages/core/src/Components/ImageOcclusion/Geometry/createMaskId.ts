import type { ImageOcclusionMask } from '@core/Models/ImageOcclusion'

/** Marks the ids of masks that were detected, not drawn. */
export const AI_MASK_ID_PREFIX = 'ai_'

/** Unique among the masks of an open builder, and never "0", which means no mask. */
export function createMaskId(): string {
  return String(Math.random() || createMaskId())
}

/** Connects a card's texts to their mask after other masks were removed. Imported masks have no id. */
export const getMaskId = ({ id, group }: ImageOcclusionMask) => id ?? String(group)

export function nameMasks(masks: readonly ImageOcclusionMask[]) {
  const taken = new Set<string>()
  return masks.map(mask => {
    const id = taken.has(getMaskId(mask)) ? createMaskId() : getMaskId(mask)
    taken.add(id)
    return { ...mask, id }
  })
}
