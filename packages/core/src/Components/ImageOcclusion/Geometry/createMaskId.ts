/** Masks that were found in the picture, not drawn, are told by it. */
export const AI_MASK_ID_PREFIX = 'ai_'

/** Unique among the masks of one open builder, and never the "0" that stands for none. */
export function createMaskId(): string {
  return String(Math.random() || createMaskId())
}
