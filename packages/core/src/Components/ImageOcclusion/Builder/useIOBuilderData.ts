import type { ImageOcclusionMask, NoteOrCardImageOcclusion } from '@core/Models/ImageOcclusion'
import equal from 'fast-deep-equal'
import { useState } from 'react'

/** Imported masks get ids when the builder opens, which must not count as changes. */
const removeMasksIdParam = (masks: readonly ImageOcclusionMask[]) => masks.map(({ id: _, ...mask }) => mask)

const checkIsSameOcclusion = (a: NoteOrCardImageOcclusion, b: NoteOrCardImageOcclusion) =>
  a.hideAll === b.hideAll && equal(removeMasksIdParam(a.masks), removeMasksIdParam(b.masks))

/** The builder's masks, and whether they differ from the initial ones. */
export function useIOBuilderData(opened: NoteOrCardImageOcclusion) {
  const [occlusion, setOcclusion] = useState(opened)
  return { occlusion, hasChanges: !checkIsSameOcclusion(occlusion, opened), setOcclusion }
}
