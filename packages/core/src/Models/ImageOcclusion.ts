import { array, boolean, type Infer, number, optional, string, type } from 'superstruct'

/** Lengths are pixels of the stored picture, the angle is in degrees; one group makes one card. */
const ImageOcclusionMaskSchema = type({
  group: number(),
  x: number(),
  y: number(),
  width: number(),
  height: number(),
  angle: number(),
  front: optional(string()),
  back: optional(string()),
  id: optional(string()),
})
export type ImageOcclusionMask = Infer<typeof ImageOcclusionMaskSchema>

/** With `hideAll` every mask covers the picture on each card, else only those of the card's own group. */
export const NoteOrCardImageOcclusionSchema = type({
  hideAll: boolean(),
  masks: array(ImageOcclusionMaskSchema),
})
export type NoteOrCardImageOcclusion = Infer<typeof NoteOrCardImageOcclusionSchema>
