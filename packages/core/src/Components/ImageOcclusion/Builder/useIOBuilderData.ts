import type { ImageOcclusionMask, NoteOrCardImageOcclusion } from '@core/Models/ImageOcclusion'
import equal from 'fast-deep-equal'
import { useState } from 'react'

/** Imported masks get their ids when they are opened, which changes nothing of them. */
const removeMasksIdParam = (masks: readonly ImageOcclusionMask[]) => masks.map(({ id: _, ...mask }) => mask)

const checkIsSameOcclusion = (a: NoteOrCardImageOcclusion, b: NoteOrCardImageOcclusion) =>
  a.hideAll === b.hideAll && equal(removeMasksIdParam(a.masks), removeMasksIdParam(b.masks))

/** What a builder has made of the masks it was opened with. */
export function useIOBuilderData(opened: NoteOrCardImageOcclusion) {
  const [occlusion, setOcclusion] = useState(opened)
  return { occlusion, hasChanges: !checkIsSameOcclusion(occlusion, opened), setOcclusion }
}
